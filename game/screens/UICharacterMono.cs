using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What hangs above a head: hit points, numbers of blows, speech, the time that training takes, and a mark on newcomers.</summary>
public sealed class UICharacterMono : Holder, IFrame
{
    static readonly Color cOwn = new(92, 214, 110), cDanger = new(255, 197, 50), cOther = new(240, 84, 62);

    public Node WidgetHpParent = null!, PopParentObj = null!, WidgetUpgradeTime = null!, WidgetNewRole = null!;
    public Bar SpriteHpSlider = null!, SliderUpgradeTime = null!;
    public Text LabelUpgradeTime = null!, LabelPopContentLeft = null!, LabelPopContentRight = null!;
    public Box WidgetCharPopLeftParent = null!, WidgetCharPopRightParent = null!, SpriteLeftTail = null!, SpriteRightTail = null!;

    Character? mOwnerChar;
    bool mIsSelf = true, mIsHpShown;

    /// <summary>Follows the figure among the marks of the world.</summary>
    public static UICharacterMono? Create(EngineAvatar owner)
    {
        if (App.Current.Assets.Get<Template>("UIHeadBoard")?.Spawn(UIManagerSystem.Instance.sHeadRoot) is not { } node) return null;
        var head = node.Get<UICharacterMono>()!;
        head.mOwnerChar = owner.PropLogicObj as Character;
        node.Get<Follow>()!.Target = owner.PropSceneObject;
        head.SetHeight(owner.Height + 0.1f);
        return head;
    }

    /// <summary>Above the ground; who lies needs less than who stands.</summary>
    public void SetHeight(float height) => Node.Get<Follow>()!.Offset = new Vector3(0, height, 0);

    // ---- hit points
    public void SetHpVisible(bool show)
    {
        WidgetHpParent.Active = mIsHpShown = show;
        if (mOwnerChar != null) SpriteHpSlider.Value = mOwnerChar.GetHpPercent();
    }
    public void HideHp() => SetHpVisible(false);
    public void RefreshCharacteHp()
    {
        if (mOwnerChar == null) return;
        SpriteHpSlider.Value = mOwnerChar.GetHpPercent();
        SetHpSliderColor(mIsSelf);
        if (SpriteHpSlider.Value > 0.0001f) SetHpVisible(true);
    }
    public void SetHpSliderColor(bool isSelf)
    {
        mIsSelf = isSelf;
        SpriteHpSlider.Color = !isSelf ? cOther : mOwnerChar is { IsInDanger: true } ? cDanger : cOwn;
    }

    /// <summary>A number that flies up and fades.</summary>
    /// <param name="template">names the template with its colour and motion</param>
    public void CreatePopFight(string textStr, string template) => _Fly(textStr, template, PopParentObj);
    public void _DestroyAllLabelHp() => App.Single<FlyingWords>().Clear(Node);

    /// <summary>What a skill is called, for whoever watches.</summary>
    public void ShowSkillName(string name, bool isSelf) => _Fly(name, isSelf ? "PopObjMainRoleSkill" : "PopObjEnemySkill", Node);

    void _Fly(string words, string template, Node from)
    {
        if (App.Assets.Get<Template>(template) is { } look) App.Single<FlyingWords>().Show(words, look, Node, from);
    }

    // ---- speech
    const float cBubbleSide = 14, cMargin = 8, cFarOff = 40;         // a tail that misses its speaker by more seems to point at somebody else
    static readonly Vector2 cBuilders = new(222, 66);                // the plate at the lower left, with its margins

    public void OnFrame()
    {
        WidgetHpParent.Active = mIsHpShown && mOwnerChar is not { IsBehindDoors: true };
        // from afar two pupils stand close together
        if (WidgetUpgradeTime.Active) WidgetUpgradeTime.LocalScale = new(MathF.Min(1, MathF.Pow(Node.LocalScale.X, 1 / Node.Get<Follow>()!.Growth - 1)));
        _KeepInside(WidgetCharPopLeftParent, cBubbleSide, SpriteLeftTail);
        _KeepInside(WidgetCharPopRightParent, -cBubbleSide, SpriteRightTail);
    }
    /// <summary>
    /// The bubble of somebody in sight never leaves the window, nor hangs behind the flags or the morning's list; its tail still points at them.
    /// On the ship nobody hears who is out of sight, far behind the flags, behind the panel of a room, the stores or the builders.
    /// </summary>
    void _KeepInside(Box bubble, float side, Box tail)
    {
        if (!bubble.Node.Active || Node.Get<Follow>()!.Target is not { } speaker) return;
        float scale = Node.LocalScale.X, head = CameraSystem.Instance.PropMainCam.View.ToScreen(speaker.Position).X / App.Input.Unit;
        var (width, height, isHome) = (App.Input.Width / App.Input.Unit, App.Input.Height / App.Input.Unit,
            GameViewSystem.Instance.CurrentState is HomeViewState);
        bool isOut = head < 0 || head > width, isBehindPanel = UIRoomStateSystem.Instance.IsUIOpend() && Node.Get<Box>()!.Y > height - HomeViewState.cPanel;
        bool isBehindStores = Node.Get<Box>()!.Y - (bubble.Height + bubble.Y) * scale < HomeViewState.cStores;
        float half = bubble.Width * scale / 2, beside = isHome ? HomeViewState.cFlags : cMargin, wanted = head + side * scale;
        float least = beside + half, most = width - half - (isHome ? MathF.Max(beside, width * CameraSystem.Instance.Covered) : beside);
        float shift = most < least || isOut ? 0 : (Math.Clamp(wanted, least, most) - wanted) / scale, reach = MathF.Max(0, bubble.Width / 2 - 16);
        (bubble.X, tail.X) = (side + shift, Math.Clamp(-side - shift, -reach, reach));
        bool isFarOff = MathF.Abs(side + shift) > reach + cFarOff;
        bool isBehindBuilders = wanted + shift * scale - half < cBuilders.X && Node.Get<Box>()!.Y > height - cBuilders.Y;
        bubble.Node.LocalScale = new(GameViewSystem.Instance.IsCarrying
            || isHome && (isOut || isBehindPanel || isBehindStores || isBehindBuilders || isFarOff) ? 0 : 1);
    }

    public void ShowChatPop(string popContent, bool isleft)
    {
        var (bubble, line) = isleft ? (WidgetCharPopLeftParent, LabelPopContentLeft) : (WidgetCharPopRightParent, LabelPopContentRight);
        line.Words = popContent;
        (bubble.Width, bubble.Height) = (line.Block.Width + 26, line.Block.Height + 16);
        bubble.Node.Active = true;
        Node.SetParent(UIManagerSystem.Instance.s3DUIRoot, Keep.Local);              // words are read, whatever hangs in the room
    }
    public void HideChatPop()
    {
        if (Node.Parent != UIManagerSystem.Instance.sHeadRoot) Node.SetParent(UIManagerSystem.Instance.sHeadRoot, Keep.Local);
        WidgetCharPopLeftParent.Node.Active = WidgetCharPopRightParent.Node.Active = false;
    }

    // ---- training
    int mShownLeft = -1;
    public void ShowUpgradeTime() => WidgetUpgradeTime.Active = true;
    public void HideUpgradeTime() => WidgetUpgradeTime.Active = false;
    public void UpdateUpgradeTime(int useTime, int totalTime)
    {
        SliderUpgradeTime.Value = totalTime > 0 ? (float)useTime / totalTime : 1;
        int left = Math.Max(0, totalTime - useTime);
        if (left == mShownLeft) return;
        mShownLeft = left;
        LabelUpgradeTime.Words = GameTimeSystem.FormatTime(left);
    }

    public void ShowNewRoleTip() => WidgetNewRole.Active = true;
    public void HideNewRoleTip() => WidgetNewRole.Active = false;
}
