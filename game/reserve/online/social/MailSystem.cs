using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Who has written letters. No server fills it yet.</summary>
public sealed class MailSystem : GameSystemBase
{
    public static MailSystem Instance => App.Current.Single<MailSystem>();

    public readonly List<MailData> mWorldListData = [];
}
