using static Orvelund.Net.ChatClientCmd;

namespace Orvelund.Game;

partial class UIFloatTextSystem
{
    /// <summary>What the server itself says to everybody runs through.</summary>
    public void HandleSysChatCmd(stChannelChatClientCmd line) => _AddSysChatText(PlainText.Of(line.mStrChat));
}
