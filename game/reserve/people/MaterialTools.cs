using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Composes the picture of a body out of those of its parts: before a camera of its own every part stands as a model named like it.
/// Each copy of that stage takes a place above the last one, so that no camera sees another's.
/// </summary>
public static class MaterialTools
{
    sealed class Height { public float Next; }

    static (Node Stage, List<UnselectMeshRenderer> Parts) _Place(Template atlasCamera)
    {
        var height = App.Current.Single<Height>();
        var stage = atlasCamera.Spawn(App.Current.Scene);
        stage.LocalPosition = new Vector3(0, height.Next, 0);
        height.Next += 100;
        return (stage, stage.All<UnselectMeshRenderer>(inactive: true));
    }

    /// <summary>Hides all parts, so that nothing is painted any more.</summary>
    public static Node ClearMaterialTexture(Template atlasCamera)
    {
        var (stage, parts) = _Place(atlasCamera);
        foreach (var part in parts) part.Enabled = false;
        return stage;
    }
    public static Node SetDefaultMaterialTexture(Template atlasCamera, Texture? texture) => _Paint(atlasCamera, texture, static _ => true);
    /// <param name="partAreaNames">see <see cref="AvatarSlotManager.GetModelPartName"/></param>
    public static Node UpdateMaterialTexture(Template atlasCamera, string[] partAreaNames, Texture? texture) =>
        _Paint(atlasCamera, texture, partAreaNames.Contains);

    static Node _Paint(Template atlasCamera, Texture? texture, Func<string, bool> isShown)
    {
        var (stage, parts) = _Place(atlasCamera);
        if (parts.Count > 0 && CloneMaterial(parts[0].mat) is { } paint)
        {
            paint.Texture = texture ?? paint.Texture;
            foreach (var part in parts) (part.mat, part.Enabled) = (paint, isShown(part.Node.Name));
        }
        if (stage.Find<Camera>() is { } camera) camera.Enabled = false;
        return stage;
    }

    public static Material? CloneMaterial(Material? material)
    {
        if (material == null) { LoggerHelper.Error("CloneMaterial is null "); return null; }
        var copy = material.Copy(material.Texture);
        copy.Name += "(Clone)";
        return copy;
    }
}
