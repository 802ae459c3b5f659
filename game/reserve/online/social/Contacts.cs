/*
 * Plain records for the social lists: the kinds of Contact add no fields, so only their type keeps
 * a friend from being put among strangers or letter writers.
 */
namespace Orvelund.Game;

/// <summary>Another player, as lists show him.</summary>
public abstract class Contact
{
    public uint id, head, gender, level;
    public string name = "", headIcon = "";
}
public sealed class ChatPrivateData : Contact;
public sealed class ChatUnionData : Contact;
public sealed class ChatWorldData : Contact;
public sealed class MailData : Contact;
public sealed class FriendData : Contact;
public sealed class StrangerData : Contact;

public sealed class UnionData
{
    public uint unionID, activeValue, memberNum, iconID;
    /// <summary>
    /// Text here, while the level of a Contact is a number.
    /// </summary>
    public string unionName = "", master = "", level = "", desc = "";
    public string condition = "", addWay = "";             // who may join, and how
}
