/*
 * Goes through the tables row by row and looks up each name in the very bundle where the game's
 * folders put it, so a file in the wrong bundle counts as missing. Run builds the names and a
 * place for the message; Key handles names of the form bundle:asset, Picture those of sprites.
 * Both ask Has and hand the answer to Must.
 */
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Game.ResourcePath;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Models, scenes, sounds and pictures that the tables name.</summary>
sealed class AssetCheck(Action<string> mistake, IReadOnlyDictionary<string, Bundle> bundles) : Check(mistake)
{
    public override void Run()
    {
        foreach (var row in sTableMapData.AllMapDataRecord) Key(strSceneABName, row.ResourceName, $"MapData, row {row.MapID}");
        foreach (var row in sTableMapWorld.AllMapWorldRecord)
            foreach (string icon in (string[])[row.MapIcon, row.MapIconAfter, row.MapIcon + "_chart"])
                Picture("TexFightSceneIcon", icon, $"MapWorld, row {row.MapID}");
        // An empty name passes in Key and Picture, so a row may leave out what it does not use.
        foreach (var row in sTableRoomData.AllRoomDataRecord)
        {
            Key(strRoomABName, row.RoomResourceName, $"RoomData, row {row.RoomID}");
            Picture("TexHouseIcon", row.RoomImg, $"RoomData, row {row.RoomID}");
        }
        foreach (var row in sTableRoleInfo.AllRoleInfoRecord)
        {
            var place = $"RoleInfo, row {row.RoleID}";
            Key(strRoleABName, row.ModelResPath, place);
            Key(strRoleABName, row.DragModelResPath, place);
            Picture("TexHeroIcon", row.RoleHeadIcon, place);
            // The head is needed twice, since Places puts pictures that begin with Head_ into both
            // bundles.
            Picture("TexHeroLittleIcon", row.RoleHeadIcon, place);
            Picture("TexHeroIcon", row.RoleImg, place);
            if (!row.IsCrew) continue;
            Picture("TexSpecialIcon", $"Fight_{row.RoleID}", place);
            Picture("TexSpecialIcon", $"Tool_{row.RoleID}", place);
        }
        foreach (var row in sTableInitObj.AllInitObjRecord) Key(strInitObjABName, row.ResName, $"InitObj, row {row.InitObjID}");
        // The rows may be of different types, so the table's name is taken from the type, without
        // the leading "Record".
        foreach (var row in AllItems()) Key(strInitObjABName, row.DropResName, $"{row.GetType().Name["Record".Length..]}, row {row.TableID}");
        foreach (var row in sTableAllEffect.AllEffectRecord) Key(strEffectABName, row.EffectResName, $"AllEffect, row {row.EffectID}");
        foreach (var row in sTableAllSound.AllSoundRecord) Key(strAudioABName, row.SoundResName, $"AllSound, row {row.SoundID}", ".sound");
        foreach (var row in sTableSkill.AllSkillRecord) if (row.SkillID > 1000) Picture("TexSkillIcon", row.SkillIcon, $"Skill, row {row.SkillID}");
        foreach (var row in AllItems()) Picture("TexItemIcons", row.ItemIcon.ToString(), $"{row.GetType().Name["Record".Length..]}, row {row.TableID}");
        // The pictures 1 to 5 must be in all three bundles, just where Places.OfPicture sends
        // numbers up to 5; larger ones go to TexItemIcons alone.
        for (int quality = 1; quality <= 5; quality++)
            foreach (var kind in (string[])["TexItemIcons", "TexHeroIcon", "TexHeroLittleIcon"]) Picture(kind, quality.ToString(), "frame of a quality");
        Picture("TexItemIcons", "99999", "time");
        foreach (var goods in Goods.Made) Picture("TexHouseStateIcon", goods.Sign, "goods that wait");
        for (int width = 1; width <= 3; width++)
            Must(Has(strRoomHelperABName, $"BuildingEffect_{width}.node"), $"a new room of {width} columns", $"there is no BuildingEffect_{width}");
    }

    /// <summary>
    /// Wants exactly one colon: Task:UITask is sought as UITask.node in the bundle Task of the
    /// folder. A key with none or two fails like a missing file.
    /// </summary>
    void Key(string folder, string key, string place, string ending = ".node")
    {
        if (key != "") Must(key.Split(':') is [var bundle, var asset] && Has($"{folder}/{bundle}", asset + ending), place, $"there is no {key} in {folder}");
    }
    void Picture(string kind, string name, string place)
    {
        if (name != "") Must(Has($"{strUITextureABName}/{kind}", name + ".sprite"), place, $"there is no picture {name} in {kind}");
    }
    /// <summary>
    /// The bundle's name is lowered as in Places, so the dictionary needs lower-case keys. An
    /// unknown bundle gives false, not an exception.
    /// </summary>
    bool Has(string bundle, string entry) => bundles.TryGetValue(bundle.ToLowerInvariant(), out var found) && found.Names.Contains(entry);
}
