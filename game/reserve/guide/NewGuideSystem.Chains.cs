namespace Orvelund.Game;

/// <summary>What a step is about, in numbers: its task and how far that is, its place in the chain, and the texts of arrow and step.</summary>
public sealed record NewGuideData(uint GuideID, uint TaskID, int TaskState, int CurIdx, uint ArrowTextID, uint DescTextID);

// Begins a chain whether or not its room stands. The mark of the chain before stands for the first step.
partial class NewGuideSystem
{
    public void HandleMainGuide(uint tarGuideData) => _Begin(0, tarGuideData);
    public void HandleResearchGuide(uint tarGuideData) => _Begin(1, tarGuideData);
    public void HandleLibraryGuide(uint tarGuideData) => _Begin(2, tarGuideData);

    void _Begin(uint chain, uint tarGuideData)
    {
        uint target = tarGuideData == chain * cChainLength ? tarGuideData + 1 : tarGuideData;
        if (target != mCurGuideID) _Excute(target);
    }
}

partial class UINewUserGuideSystem
{
    /// <summary>Shows or hides the guide until it ends; the step goes on.</summary>
    public void SetUIVisible(bool isVisible) => mIsVisible = isVisible;
}
