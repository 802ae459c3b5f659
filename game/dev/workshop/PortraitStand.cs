/*
 * Shows the people of the role table one at a time and photographs them in their poses. _Show
 * loads a model; its callback hangs the copy below Model's node, dresses it, names the portraits
 * after the model's path and hands the clips to Model, which the two buttons step through.
 * Photographer, mPhotos and the panel share one target, so the panel shows what is photographed.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Everybody the game knows, in every pose and with what there is to put on, saved as portraits.</summary>
public sealed class PortraitStand : Stand
{
    const int cPhotoSize = 512, cLayer = 6;                // of those who are photographed
    const float cHeight = 2.5f;                            // what is taller is shown smaller
    static readonly string[] cEquipment = ["gear:BottleGear", "gear:LanternGear"];

    public AnimButtonInputMono Model = null!;
    public Camera Photographer = null!;
    PortraitCtrl mCtrl = null!;
    RenderRole mPhotos = null!;
    Figure? mFigure;
    string mWanted = "";

    protected override void OnStart()
    {
        mCtrl = Widgets.Get<PortraitCtrl>()!;
        mPhotos = Photographer.Node.Get<RenderRole>()!;
        mPhotos.tarBase = Model.Node;
        mCtrl.Photo.Image = mPhotos.target = Photographer.Target = new Target(cPhotoSize, cPhotoSize);
        mCtrl.BtnBefore.Click = _ => Model.PlayPreAnim();
        mCtrl.BtnNext.Click = _ => Model.PlayNextAnim();
        var people = TableManager.sTableRoleInfo.AllRoleInfoRecord;
        mCtrl.People.Show(people.Select(one => one.RoleName), i => _Show(people[i]));
        mCtrl.People.Mark(0);
        _Show(people[0]);
    }

    void _Show(RecordRoleInfo who)
    {
        mWanted = who.ModelResPath;
        ResourceSystem.Instance.LoadRole(who.ModelResPath, copy =>
        {
            // A copy is dropped if the stand is gone, if somebody with another model was chosen
            // meanwhile, or if it carries no figure. The figure shown before then stays, since the
            // node is cleared only afterwards.
            if (Destroyed || mWanted != who.ModelResPath || copy?.Get<Figure>() is not { } figure) { copy?.Destroy(); return; }
            Model.Node.Clear();
            copy.SetParent(Model.Node);
            copy.LocalAngles = new(0, 180, 0);
            // Shrinks, but never enlarges: a height of 3.125 gives 0.8, one of 2 stays at 1.
            copy.LocalScale = new(MathF.Min(1, cHeight / figure.Height));
            (copy.Layer, figure.Switch, mFigure) = (cLayer, 100, figure);
            copy.Add<ShowModelTool>(tool => tool.TargetEquipPathList = cEquipment);
            (mPhotos.baseName, mPhotos.index) = (Path.GetFileName(who.ModelResPath.Split(':')[^1]), 0);
            // Sorted by ordinal, so that the poses follow in the same order whatever order the
            // clips' keys come in.
            Model.Learn([.. figure.Model.Clips!.All.Keys.Order(StringComparer.Ordinal)]);
        });
    }

    /// <summary>
    /// Until the first model has arrived, and whenever the last figure is destroyed, there is no
    /// pose to name.
    /// </summary>
    public override void OnFrame() => mCtrl.LabelPose.Words = mFigure.Alive() ? mFigure.Current : "";
}

public sealed class PortraitCtrl : Holder
{
    public Button BtnBefore = null!, BtnNext = null!;
    public ChoiceList People = null!;
    public Pane Photo = null!;
    public Text LabelPose = null!;
}
