/*
 * Gathers the names from all bundles into one set and asks it for each name in the tables. Unlike
 * AssetCheck, it does not care which bundle holds a file, only that one does. Run needs the tables
 * loaded and the app's assets ready to open.
 */
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Every picture, model, scene and sound that the data name is on board.</summary>
static class AssetChecks
{
    // Not made yet; whoever brings one takes it off this list.
    static readonly string[] toCome = ["Full_", "Sound_2003", "Sound_2006", "Sound_2007", "Sound_2009", "Sound_2010", "Sound_2011", "Sound_2012", "Sound_3020", "Sound_310"];

    /// <summary>
    /// The local Need does the looking up; the loops only choose the names and the endings that
    /// will do.
    /// </summary>
    public static void Run(App app)
    {
        var names = app.Assets.Names.SelectMany(bundle => app.Assets.Open(bundle)!.Names).ToHashSet();
        // Skips empty keys and those that begin with an entry of toCome, so "Full_" excuses a
        // whole family. Of bundle:asset only the part after the last colon counts, and one of the
        // endings is enough.
        void Need(string key, string from, params string[] endings) { if (key != "" && !toCome.Any(key.StartsWith)) Must(endings.Any(ending => names.Contains(key.Split(':')[^1] + ending)), $"{from} needs {key}, which is not on board"); }

        foreach (var map in TableManager.sTableMapData.AllMapDataRecord) Need(map.ResourceName, $"map {map.MapID}", ".node");
        foreach (var name in AllCommonData.cRuQinMapName) Need(name, "a visit", ".node");
        foreach (var room in TableManager.sTableRoomData.AllRoomDataRecord)
        {
            // A room may be a node or a bare model; its picture must be a sprite.
            Need(room.RoomResourceName, $"room {room.RoomID}", ".node", ".model");
            Need(room.RoomImg, $"room {room.RoomID}", ".sprite");
        }
        foreach (var role in TableManager.sTableRoleInfo.AllRoleInfoRecord)
        {
            foreach (var model in (string[])[role.ModelResPath, role.DragModelResPath]) Need(model, $"role {role.RoleID}", ".node", ".model");
            foreach (var picture in (string[])[role.RoleHeadIcon, role.RoleImg]) Need(picture, $"role {role.RoleID}", ".sprite");
            // Only roles of type 1 need these two, named by the role's number.
            if (role.RoleType == 1) foreach (var picture in (string[])["Fight_", "Tool_"]) Need(picture + role.RoleID, $"role {role.RoleID}", ".sprite");
        }
        foreach (var effect in TableManager.sTableAllEffect.AllEffectRecord) Need(effect.EffectResName, $"effect {effect.EffectID}", ".node");
        foreach (var sound in TableManager.sTableAllSound.AllSoundRecord) Need(sound.SoundResName, $"sound {sound.SoundID}", ".sound");
        foreach (var skill in TableManager.sTableSkill.AllSkillRecord) if (skill.SkillID > 1000) Need(skill.SkillIcon, $"skill {skill.SkillID}", ".sprite");         // strays show none
        foreach (var world in TableManager.sTableMapWorld.AllMapWorldRecord) Need(world.MapIcon, $"world {world.MapID}", ".sprite");
        // Joins the icons of three item tables with the numbers 1 to 5 and 99999, which AssetCheck
        // also asks for by hand. Icons are numbers, so 3 is sought as 3.sprite.
        foreach (uint id in TableManager.sTableItemNotUse.AllItemNotUseRecord.Select(item => item.ItemIcon).Concat(TableManager.sTableItemUse.AllItemUseRecord.Select(item => item.ItemIcon))
                     .Concat(TableManager.sTableItemCurrency.AllItemCurrencyRecord.Select(item => item.ItemIcon)).Concat([1u, 2u, 3u, 4u, 5u, 99999u])) Need(id.ToString(), "an item", ".sprite");
    }
}
