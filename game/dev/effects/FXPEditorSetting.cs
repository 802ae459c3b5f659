using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A value that the maker of an effect has noted under its name; the type says which of the four it is.</summary>
public sealed class FXPSetting : Component
{
    public enum PropType { FLOAT = 0, VECTOR = 1, COLOR = 2, TEXTURE = 3 }

    public PropType Type;
    public string ProprityName = "";
    public Texture? Tex;
    public Vector4 Vec;
    public float Val;
    public Color Col = Color.White;
}

/// <summary>Carries the notes that stand behind it in a template.</summary>
public sealed class FXPEditorSetting : Component
{
    public readonly List<FXPSetting> Settings = [];
    protected override void OnCreate() => Settings.AddRange(Node.Components.OfType<FXPSetting>());
}
