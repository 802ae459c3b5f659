using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The map of the <see cref="Workshop"/>. It stands in no table, for no journey leads there.</summary>
public sealed class WorkshopScene : SceneBase
{
    public override void InitScene(uint sceneId) => (mCurSceneID, mCurSceneRecord) = (sceneId, new RecordMapData { ResourceName = "Workshop:Workshop" });

    public override void DoStarting()
    {
        mSceneCfgData = App.Current.Scene.Find<SceneConfigData>();
        EffectSystem.Instance.InitEffectSystem();
        SoundSystem.Instance.StopBGM(fadeOut: 1);
        MainSceneSystem.Instance.ChangeState("Running");
    }
}
