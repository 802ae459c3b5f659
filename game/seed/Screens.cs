using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>Opens screens. The class of a screen names its template and holds the nodes that code uses.</summary>
public sealed class Screens
{
    public static Screens Instance => App.Current.Single<Screens>();

    readonly App app = App.Current;
    readonly Node root = Game.UIManagerSystem.Instance.sUIRoot;

    /// <summary>Made at the first call, in front of the others after every one.</summary>
    public T Open<T>() where T : Holder, new()
    {
        var screen = root.Find<T>(inactive: true) ?? app.Assets.Need<Template>(typeof(T).Name).Spawn(root).Add<T>();
        if (root.Children[^1] != screen.Node) screen.Node.SetParent(root, Keep.Local);
        screen.Node.Active = true;
        return screen;
    }
    public void Close(Holder screen) => screen.Node.Active = false;
}
