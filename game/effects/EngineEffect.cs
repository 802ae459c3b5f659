/*
 * Loads the model of an effect by callback and keeps its FxPMain, so that PlayEffect does nothing
 * until the model has come and again after ReleaseEngineRes.
 */
namespace Orvelund.Game;

/// <summary>The model of a visual effect.</summary>
public sealed partial class EngineEffect : EngineBase
{
    FxPMain? mFXSystem;

    public override void LoadEngineObj(string resPath)
    {
        base.LoadEngineObj(resPath);
        ResourceSystem.Instance.LoadEffectAndInstantiate(resPath, effect =>
        {
            if (!_Accept(effect)) return;
            if (effect == null)
            {
                mLoadState = ELoadState.None;              // nobody waits for it
                LoggerHelper.Error("加载特效资源失败，特效资源名： " + resPath);
                return;
            }
            mEntityObj = effect;
            // Must be set before OnLoadEngineObjFinish, so that whoever plays the effect from
            // there finds it.
            mFXSystem = effect.Get<FxPMain>();
            OnLoadEngineObjFinish();
        });
    }
    public void PlayEffect() => mFXSystem?.Play();
    public override void ReleaseEngineRes()
    {
        mFXSystem = null;
        base.ReleaseEngineRes();
    }
}
