using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What hangs above a head: hit points, numbers of blows, speech, the time that training takes.</summary>
public sealed class UICharacterMono : Component
{
    public void SetHpVisible(bool show) { }
    public void HideHp() => SetHpVisible(false);
    public void RefreshCharacteHp() { }
    public void SetHpSliderColor(bool isSelf) { }
    public void CreatePopFight(string textStr, string template) { }
    public void ShowChatPop(string popContent, bool isleft) { }
    public void HideChatPop() { }
    public void ShowUpgradeTime() { }
    public void HideUpgradeTime() { }
    public void UpdateUpgradeTime(int useTime, int totalTime) { }
    public void ShowNewRoleTip() { }
    public void HideNewRoleTip() { }
}
