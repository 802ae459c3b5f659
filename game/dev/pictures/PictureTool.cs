using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Has large buttons at the upper left, one below the other; the first saves what a camera has drawn, as a file with the next number.</summary>
public abstract class PictureTool : Component
{
    const string cButton = "ToolButton";
    const int cSize = 200;

    public Target? target;
    public int index;                                      // of the next file
    /// <summary>What became of the last one, for people.</summary>
    public string Said { get; private set; } = "";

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
        var path = Path.Combine(App.Host.SavedFolder, _FileName);
        try
        {
            Save(path, CreateFrom(target ?? throw new InvalidOperationException("there is no picture")));
            index++;
            Said = path;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Said = $"{path}: {e.Message}";
            Log.Error(Said);
        }
    }
    public Texture CreateFrom(Target from) => from.Read(App.Host);
    public void Save(string path, Texture texture)
    {
        Log.Info("Save Path:" + path);
        new SafeFile(path).Put(texture.Png(solid: false));
    }
}

/// <summary>Saves pictures of effects.</summary>
#pragma warning disable CS8981                             // templates know it by this name
public sealed class rendertttt : PictureTool
#pragma warning restore CS8981
{
    protected override string _FileName => $"SaveFX/EFX{index}.png";
    protected override (string, Action)[] _Buttons => [("@85400", OnUserSave)];
}

/// <summary>Saves portraits of characters, and tries equipment on them.</summary>
public sealed class RenderRole : PictureTool
{
    public string baseName = "Base";
    public Node? tarBase;                                  // whoever tries the equipment is somewhere below

    protected override string _FileName => $"角色渲染/{baseName}@{index}.png";
    protected override (string, Action)[] _Buttons => [("@85400", OnUserSave), ("@85401", () => tarBase?.Find<ShowModelTool>()?.AddEquipList())];
}
