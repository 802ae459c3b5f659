/*
 * Holds the controls of the room page and of one row in its table of facts. There is no logic
 * here: the fields start as null! and have to be assigned before other code reads them.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIRoomInfoCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtTurnBtn = null!;
    public Text LabelBoardTitle = null!, LabelBoardDescription = null!;
    public Box TexBoardIcon = null!;
    public Grid GridRoomHero = null!, GridBoardProperty = null!, GridHeroList = null!;
    public Tween TweenBoardDescription = null!, TweenHeroList = null!;
    public Scroll ScrollViewHeroList = null!;
}

/// <summary>What the room makes, holds or allows.</summary>
public sealed class UIRoomInfoPropertyItem : CBaseUICtrl
{
    public Text LabelResName = null!, LabelResValue = null!;
    public Box SpriteResIcon = null!;
}
