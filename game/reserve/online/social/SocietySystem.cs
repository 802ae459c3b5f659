using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Friends, and those who would like to be.</summary>
public sealed class SocietySystem : GameSystemBase
{
    public static SocietySystem Instance => App.Current.Single<SocietySystem>();

    public readonly List<StrangerData> mStrangerListData = [];
    public readonly List<FriendData> mFriendListData = [];
    public readonly List<FriendData> mApplyListData = [], mAcceptListData = [];          // who has asked, and who was accepted
    public int FRIEND_NUM_SIZE = 100;                      // the most friends

    public int GetCurFriendNum() => mFriendListData.Count;
    public bool CheckMyFriendNumFull() => GetCurFriendNum() >= FRIEND_NUM_SIZE;
    public bool CheckIsMyFriend(uint id) => GetFriendByid(id) != null;
    public FriendData? GetFriendByid(uint id) => mFriendListData.FindLast(friend => friend.id == id);
    /// <summary>0 also for somebody who is no friend.</summary>
    public int GetFriendIndex(uint id) => Math.Max(0, mFriendListData.FindIndex(friend => friend.id == id));
    public bool IsHasApply() => mApplyListData.Count > 0;
}
