using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>The root of the running game: opens the content, shows the home ship and its main screen.</summary>
public sealed class Seed : Component, IFrame
{
    /// <summary>Starts the game on any host.</summary>
    public static App Start(Host host)
    {
        Templates.Know(typeof(Node).Assembly);
        Templates.Know(typeof(Seed).Assembly);
        var app = new App(host);
        app.Keep.Add<Seed>();
        return app;
    }

    protected override void OnCreate()
    {
        var assets = App.Assets;
        Game.AssetBundleManager.Instance.PreLoadManifest(() => assets.Load(() => assets.Need<Template>("Home"), home => Begin(home!)));
    }

    void Begin(Template home)
    {
        App.Translate = id => Tables.Of<YuYanBao>().Find(id)?.LanEnglish ?? "#" + id;
        App.Open(home);
        Audio.Instance.Play(2);
        Game.UIManagerSystem.Instance.SysInitial();
        Game.UIManagerSystem.Instance.sUIRoot.Get<Interface>()!.World = App.Scene.Find<Camera>();
        App.Touches.Clicked += _ => Audio.Instance.Play(1001);
        Screens.Instance.Open<Marks>();                    // behind all others
        Screens.Instance.Open<UIMainInterface>();
    }

    public void OnFrame()
    {
        if (App.Input.Close) App.Quit = true;
        if (App.Keep.Child("_2DUIRoot") != null) Game.UIManagerSystem.Instance.SysUpdate();
    }
}
