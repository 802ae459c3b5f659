/*
 * Enter reads the task, person and dialog from its text, looks up the person's row and sets the
 * owner walking. UpdateState then stops the owner once it is near, and Exit clears the numbers and
 * the row.
 */
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

/// <summary>Walks to the person with whom a task goes on: "7@a_12_3" is task 7, person 12, dialog 3.</summary>
public sealed class SMSateQuest : SMStateBase
{
    const float cNear = 0.5f;

    string mCurGotoStr = "";                               // the next entry may leave it out
    NpcRecord? mCurNpcRecord;

    public uint CurTaskId { get; private set; }
    public uint CurGotoNpcId { get; private set; }
    public uint CurDialogId { get; private set; }

    public override void Enter(string? baseParam)
    {
        // Only null repeats the last text; an empty one replaces it.
        mCurGotoStr = baseParam ?? mCurGotoStr;
        var parts = mCurGotoStr.Split('@');
        CurTaskId = ConvertTools.StrToUint(parts[0]);
        var whom = parts.Length > 1 ? parts[1] : "";
        // Exactly three pieces are needed, the first being ignored. Otherwise no walk begins,
        // though CurTaskId is already set.
        if (whom.Split('_') is not [_, var npc, var dialog]) { LoggerHelper.Error("寻路npc的参数配置错误了： " + whom); return; }
        (CurGotoNpcId, CurDialogId) = (ConvertTools.StrToUint(npc), ConvertTools.StrToUint(dialog));
        mCurNpcRecord = RowStore.Instance.Find<NpcRecord>(CurGotoNpcId);
        if (mCurNpcRecord == null) LoggerHelper.Error("寻路npc的数据未找到： " + CurGotoNpcId);
        else mOwnerChar.MoveToTargetPos(mCurNpcRecord.mNpcTargetFindPos with { Y = mOwnerChar.PropPosition.Y });
    }

    public override void UpdateState()
    {
        // The row stays set after arrival, so the stop is repeated on each update while the owner
        // is within reach.
        if (mCurNpcRecord != null && MathTools.CalDistanceNoY(mOwnerChar.PropPosition, mCurNpcRecord.mNpcTargetFindPos) <= cNear) _Stop();
    }

    /// <summary>
    /// The text itself is kept for an entry with null.
    /// </summary>
    public override void Exit() => (CurTaskId, CurGotoNpcId, CurDialogId, mCurNpcRecord) = (0, 0, 0, null);
}
