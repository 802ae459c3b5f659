using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What can be done to any widget, and the looks that labels and buttons made by code share.</summary>
public static class UITools
{
    const float cEdge = 1.5f;
    const int cMostCloseTime = 7;
    static readonly Color cBlack = new(0, 0, 0), cGrey = new(128, 128, 128);

    // time, value, slope that arrives, slope that leaves
    public static readonly Curve mShinkOpen = new(new(0, 0.0023f), new(0.4909f, 0.9609f, 1.8093f, 1.8093f), new(0.7305f, 0.9971f, -0.2561f, -0.2561f), new(1, 1, 0.1527f, 0.1527f));
    public static readonly Curve mShinkClose = new(new(0, 0), new(0.2229f, 0.0275f, -0.2134f, -0.2134f), new(0.5071f, -0.0273f, 0.1876f, 0.1876f), new(1, 1, 2, 2));
    public static readonly Curve mScaleInCurve = new(new(0, 0, 1, 1), new(1, 1));
    public static readonly Curve mScaleOutCurve = new(new(0, 0), new(1, 1, 2, 2));

    /// <summary>Makes a window no larger than the list that it holds, and cuts no row of a longer one.</summary>
    public static void FitList(Box window, Scroll list, Grid grid, int entries, int fewestRows)
    {
        int rows = Math.Max((entries + grid.Columns - 1) / grid.Columns, fewestRows), most = (int)(list.Area.Height / grid.Cell.Y);
        window.Height += Math.Min(rows, most) * grid.Cell.Y - list.Area.Height;
        if (window.Node.Below("Contours")?.Get<Box>() is { } chart) chart.Node.Active = chart.Height < window.Height;      // its lines would leave a low window
    }

    sealed class Shared { public int CloseTime; public Sound? ClickAudio; }
    static Shared _Shared => App.Current.Single<Shared>();

    /// <summary>Screens that have closed since the scene began, counted from 0 to 7 and round again.</summary>
    public static int mCloseTime => _Shared.CloseTime;
    public static void HandleUiClose() => _Shared.CloseTime = mCloseTime < cMostCloseTime ? mCloseTime + 1 : 0;
    public static void ResetUiUnloadFlag() => _Shared.CloseTime = 0;

    /// <summary>Makes a widget grey, or as it was; its opacity stays.</summary>
    public static void SetGray(Box? widget, bool gray)
    {
        if (widget == null) { LoggerHelper.Info("空的灰化对象"); return; }
        widget.Color = (gray ? cBlack : Color.White) with { A = widget.Color.A };
    }

    /// <summary>A button that is off takes no click.</summary>
    public static void SetUIEnable(Node? obj, bool enable)
    {
        if (obj?.Get<Button>() is { } button) button.Off = !enable;
        SetGray(obj?.Get<Box>(), !enable);
    }

    /// <summary>A place of the world, from the middle of the screen in units of the interface, y up.</summary>
    public static Vector3 UIToScreenPos(Camera? camera, Node? root, Vector3 pos) => camera == null || root == null ? default
        : UIManagerSystem.Instance.ChangeScreenPosToUIPos(camera.View.ToScreen(pos with { Z = 0 })) with { Z = 0 };

    /// <summary>An item as every screen shows it: its picture on the ground of its quality.</summary>
    public static void SetItem(Box icon, Box quality, ItemDataTemplate item)
    {
        UITextureManager.SetUITex(EUITexType.ItemIcons, item.GetIcon().ToString(), icon);
        UITextureManager.SetUITex(EUITexType.ItemIcons, item.GetQuality().ToString(), quality);
    }

    // ---- labels
    const uint cLevel = 10203, cAnHour = 10206;
    public static string LevelWords(long level) => TableHelper.GetTextByYYBID(cLevel) + level;
    public static string HourWords(double made) => LogicTools.GetFormatNum((ulong)Math.Round(made)) + TableHelper.GetTextByYYBID(cAnHour);
    public static void SetCommonLabel(Text? label) => _Style(label, UIColorDefine.clrUITextUp, UIColorDefine.clrUITextDown, UIColorDefine.clrUITextBoder);
    public static void SetCommonSubLabel(Text? label) => _Style(label, UIColorDefine.clrUITextUp, null, UIColorDefine.clrUITextBoder);
    public static void SetDisableLabel(Text? label) => _Style(label, UIColorDefine.clrUITextUp, null, cGrey);
    public static void SetRareLabel(Text? label, byte rarity)
    {
        int i = Math.Min(rarity, UIColorDefine.clrUITextRareUp.Length - 1);
        _Style(label, UIColorDefine.clrUITextRareUp[i], UIColorDefine.clrUITextRareDown[i], UIColorDefine.clrUITextRareOutline[i]);
    }
    static void _Style(Text? label, Color color, Color? lower, Color edge)
    {
        if (label != null) (label.Color, label.Lower, label.Edge, label.EdgeColor) = (color, lower, cEdge, edge);
    }

    // ---- buttons
    public static void SetCommonButton(Node? obj) { SetCommonLabel(obj?.Find<Text>(inactive: true)); SetCommonAniButton(obj); }
    public static void SetCommonSubButton(Node? obj) { SetCommonSubLabel(obj?.Find<Text>(inactive: true)); SetCommonAniButton(obj); }
    public static void SetCommonAniButton(Node? obj) { SetWidgetAnimation(obj); SetWidgetSound(obj); }

    /// <summary>Lets a widget give way under the finger.</summary>
    public static void SetWidgetAnimation(Node? obj) { if (obj != null && obj.Get<UIButtonAnimation>() == null) obj.Add<UIButtonAnimation>(); }

    /// <summary>Sounds when it is clicked, once there is a sound for it.</summary>
    public static Sound? msWidgetClickAudio { get => _Shared.ClickAudio; set => _Shared.ClickAudio = value; }
    public static void SetWidgetSound(Node? obj)
    {
        if (obj != null && msWidgetClickAudio is { } sound && obj.Get<UIPlaySound>() == null) obj.Add<UIPlaySound>(play => play.audioClip = sound);
    }
}
