using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Puts pictures that belong to no template on boxes: portraits, rooms, items, skills.</summary>
public static class UITextureManager
{
    static readonly string[] mTexTypeToABNameDic =
    [
        "TEXNULL", "TexAllBackground", "TexChangeMapLoading", "TexFunctionBtns", "TexGameLogin", "TexHeroIcon", "TexHeroLittleIcon", "TexHouseIcon",
        "TexHouseStateIcon", "TexItemIcons", "TexMapBossImg", "TexMapFieldImg", "TexMapTipImg", "TexNpcDialogImg", "TexSkillIcon", "TexSpecialIcon",
        "TexRadar", "TexFightSceneIcon", "TEXMAX"
    ];

    public static string GetABNameByType(EUITexType tarType)
    {
        if (Enum.IsDefined(tarType)) return mTexTypeToABNameDic[(int)tarType];
        LoggerHelper.Error("查找贴图类型未找到：" + tarType);
        return "Error";
    }

    /// <summary>
    /// Puts a picture on a box: in a later frame, or at once when it was shown a moment ago, so that a list that is made anew doesn't flicker.
    /// The last one that was asked for stays. A name that does not exist clears the box.
    /// </summary>
    public static void SetUITex(EUITexType tarType, string texName, Box tarCtrl, Action? finishCallback = null)
    {
        int request = ++tarCtrl.Asked;
        if (ResourceSystem.Instance.UITextureAtHand(GetABNameByType(tarType), texName) is { } known) tarCtrl.Picture = known;
        ResourceSystem.Instance.LoadUITexture(GetABNameByType(tarType), texName + ".png", tarCtrl.Node, picture =>
        {
            if (tarCtrl.Alive() && request == tarCtrl.Asked) tarCtrl.Picture = picture;
            finishCallback?.Invoke();
        });
    }
}
