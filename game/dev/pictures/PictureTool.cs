using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Has large buttons at the upper left, one below the other; the first saves what a camera has drawn, as a file with the next number.</summary>
public abstract class PictureTool : Component
{
    const string cButton = "ToolButton";
    const int cSize = 200;

    public Target? target;
    public int index;                                      // of the next file

    protected abstract string _Folder { get; }
    protected abstract string _FileName { get; }
    protected abstract (string Words, Action Click)[] _Buttons { get; }

    protected override void OnStart()
    {
        var buttons = _Buttons;
        for (int i = 0; i < buttons.Length; i++)
        {
            var (words, click) = buttons[i];
            var button = App.Assets.Need<Template>(cButton).Spawn(Node.Above<Stand>()?.Widgets ?? UIManagerSystem.Instance.sUIRoot).Get<Button>()!;
            (button.Y, button.Width, button.Height) = (i * cSize, cSize, cSize);
            button.Node.Find<Text>()!.Words = words;
            button.Click = _ => click();
        }
    }

    public void OnUserSave()
    {
        if (target == null) Log.Error($"{GetType().Name} has no picture to save");
        else if (Save(_FileName, CreateFrom(target))) index++;
    }
    public Texture CreateFrom(Target from) => from.Read(App.Host);
    /// <returns>whether the file is written</returns>
    public bool Save(string name, Texture texture)
    {
        Log.Info("Save Path:" + name);
        return MadeFile.Write(_Folder, name, texture.Png(solid: false));
    }
}

/// <summary>Saves pictures of effects.</summary>
#pragma warning disable CS8981                             // templates know it by this name
public sealed class rendertttt : PictureTool
#pragma warning restore CS8981
{
    protected override string _Folder => "SaveFX";
    protected override string _FileName => $"EFX{index}.png";
    protected override (string, Action)[] _Buttons => [("@85400", OnUserSave)];
}

/// <summary>Saves portraits of characters, and tries equipment on them.</summary>
public sealed class RenderRole : PictureTool
{
    public string baseName = "Base";
    public Node? tarBase;                                  // whoever tries the equipment is somewhere below

    protected override string _Folder => "角色渲染";
    protected override string _FileName => $"{baseName}@{index}.png";
    protected override (string, Action)[] _Buttons => [("@85400", OnUserSave), ("@85401", () => tarBase?.Find<ShowModelTool>()?.AddEquipList())];
}
