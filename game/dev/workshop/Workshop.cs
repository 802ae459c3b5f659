using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Where those who make the game find their tools, and what everyday play never shows: a stand for each, one at a time.
/// The console of --dev leads here: <c>workshop</c>. See <see cref="Stand"/> for how to add one.
/// </summary>
public sealed class Workshop : Component
{
    const string cBundle = ResourcePath.strSceneABName + "/Workshop";
    static readonly Color cChosen = new(255, 197, 50);

    readonly List<(Template Template, Button Button)> mStands = [];
    WorkshopCtrl mPanel = null!;
    public Stand? Current { get; private set; }
    public IEnumerable<string> Names => mStands.Select(stand => stand.Template.Name);

    protected override void OnStart()
    {
        var bundle = App.Assets.Open(cBundle.ToLowerInvariant())!;
        bundle.Own(this);
        mPanel = bundle.Get<Template>("WorkshopPanel")!.Spawn(UIManagerSystem.Instance.sUIRoot).Get<WorkshopCtrl>()!;
        mPanel.EvtLeave.Click = _ => MainSceneSystem.Instance.GotoScene(
            DatabaseSystem.Instance.GetCurAccountData() == null ? MainSceneSystem.cLoginSceneID : MainSceneSystem.cMainCityID);
        var stands = from name in bundle.Names
                     where name.EndsWith("Stand.node")
                     let template = bundle.Get<Template>(Path.GetFileNameWithoutExtension(name))
                     orderby template.Name
                     select template;
        foreach (var template in stands)
        {
            var button = mPanel.EvtStand.Node.Clone(mPanel.EvtStand.Node.Parent).Get<Button>()!;
            button.Node.Find<Text>()!.Words = template.Root.Get<Stand>()!.Title;
            button.Click = _ => Show(template.Name);
            mStands.Add((template, button));
        }
        mPanel.EvtStand.Node.Destroy();
        Show(Names.First());
    }

    /// <summary>The one that is there already begins anew.</summary>
    /// <param name="name">of its template</param>
    public void Show(string name)
    {
        if (Current.Alive()) Current.Node.Destroy();
        foreach (var (template, button) in mStands)
        {
            bool chosen = template.Name == name;
            button.Node.Find<Text>()!.Color = chosen ? cChosen : Color.White;
            if (chosen) Current = template.Spawn(Node).Get<Stand>();
        }
    }

    protected override void OnDestroy() { if (mPanel.Alive()) mPanel.Node.Destroy(); }
}

public sealed class WorkshopCtrl : CBaseDlgCtrl { public Button EvtStand = null!, EvtLeave = null!; }
