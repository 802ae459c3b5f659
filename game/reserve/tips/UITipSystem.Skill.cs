using Orvelund.Engine;

namespace Orvelund.Game;

// On board skills are learnt in rooms. For a tip with buttons of its own they only say that somebody has asked.
partial class UITipSystem
{
    public static void _OnSkillStudyClick(Button button) => LoggerHelper.Debug("点击技能学习按钮");
    public static void _OnSkillUpClick(Button button) => LoggerHelper.Debug("点击技能升级按钮");
}
