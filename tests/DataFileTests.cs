/*
 * Exercises the way of game data between disk and memory: packaged tables, the player's cached
 * copies, the list of packs, archives, settings and the SQLite database. Loading is a routine that
 * has to be stepped to its end before dataBytes or dataStr of the file object holds the result.
 * Steps within a test build on what earlier ones left on disk, so their order matters.
 */
using System.IO.Compression;
using System.Text;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class DataFileTests
{
    /// <summary>
    /// Loads the table by stepping its routine and then unpacks it; null means that loading left no
    /// bytes. Nothing is caught here, so damaged data has to be rejected by the loader before it
    /// reaches dataBytes.
    /// </summary>
    static string? Read(App app)
    {
        var file = ResourceSystem.Instance.GetTextTableBytesData("AllParams.bytes");
        var reading = app.Routines.Start(file.StartLoadData());
        Assert.Null(file.dataBytes);                       // never within the call
        while (!reading.Done) app.Step();
        return file.dataBytes == null ? null : Encoding.UTF8.GetString(UnpackTools.UnpackByLzmaBytes(file.dataBytes));
    }

    [Fact]
    public void The_players_own_copy_comes_first_unless_it_is_damaged()
    {
        using var app = Stage.Empty();
        var packaged = Read(app);
        Assert.StartsWith("{\"AllParamsRecord\":[{\"ParamID\":2,", packaged);
        Assert.EndsWith("}]}", packaged);

        var file = ResourcePath.GetStreamResPath() + "TextData/Table/AllParams.bytes";
        // The three ways to unpack, two by path and one by bytes, must agree with what the loader
        // gave.
        foreach (var data in (byte[]?[])[UnpackTools.UnpackByLzma(file), UnpackTools.UnpackByLzma(File.ReadAllBytes(file)), UnpackTools.UnpackByLzmaFilePath(file)]) Assert.Equal(packaged, Encoding.UTF8.GetString(data!));
        Assert.Null(UnpackTools.UnpackByLzmaFilePath(file + ".old"));

        // A different but valid table is stored under this name, which makes it visible which copy
        // was read.
        var own = ResourcePath.sGetResourceCachePath() + "Table/AllParams.bytes";
        var other = File.ReadAllBytes(ResourcePath.GetStreamResPath() + "TextData/Table/BuildingList.bytes");
        ResourcePath.sCacheLocalFile(own, other);
        Assert.StartsWith("{\"AllBuildingListRecord\"", Read(app));
        // An LZMA header has 13 bytes: 5 of properties and 8 of unpacked length. The cases are an
        // empty file, a header cut after 9 bytes, a body without its last 20, and a length of
        // long.MaxValue; each must lead back to the packaged copy.
        foreach (var damaged in (byte[][])[[], other[..9], other[..^20], [.. other[..5], .. BitConverter.GetBytes(long.MaxValue), .. other[13..]]])
        {
            ResourcePath.sCacheLocalFile(own, damaged);
            Assert.Equal(packaged, Read(app));
        }
    }

    [Fact]
    public void A_missing_file_is_told_and_the_game_goes_on()
    {
        using var app = Stage.Empty();
        var said = Stage.Told();
        var file = ResourceSystem.Instance.GetTextSceneConfigBytesData("Deep_99.bytes");
        var reading = app.Routines.Start(file.StartLoadData());
        while (!reading.Done) app.Step();
        Assert.Equal("", file.dataStr);
        Assert.Contains(said, line => line.Contains("从StreamAssets中加载文件错误："));

        ResourcePath.sCacheLocalFile(ResourcePath.sGetResourceCachePath() + "database/ship.db", [1]);       // databases come with the game alone
        // If the cache were consulted, its single byte would turn up in dataBytes; null shows that
        // it was not.
        var database = ResourceSystem.Instance.GetDatabaseBytesData("ship.db");
        app.Finish(database.StartLoadData());
        Assert.Null(database.dataBytes);
    }

    [Fact]
    public void Packs_are_known_by_the_list_that_came_with_the_game_or_by_what_lies_in_the_cache()
    {
        var host = new Packaged();
        using var app = new App(host);
        // The later line for x replaces the earlier one, so m3 counts and m1 does not. The line
        // for y has no third field and gives no entry. The carriage return at the end must not
        // spoil the last line.
        File.WriteAllText(Directory.CreateDirectory(Path.Combine(host.PackedFolder, "TextData")).FullName + "/Version.txt", "x#m1#10\ny#m2\nx#m3#12\r\n");
        var resources = ResourceSystem.Instance;
        var reading = app.Routines.Start(resources.LoadTextDataVersionTxt());
        while (!reading.Done) app.Step();
        Assert.Equal((true, false, false), (resources.FileHasPackIn("x", "m3"), resources.FileHasPackIn("x", "m1"), resources.FileHasPackIn("y", "m2")));

        var cache = Directory.CreateDirectory(app.Host.CacheFolder).FullName + "/";
        File.WriteAllText(cache + "a.ab", "");
        Directory.CreateDirectory(cache + "b.tk");
        // A name ending in .sh is also found under other endings: the file a.ab answers for a.sh
        // and the folder b.tk for b.sh. The bare name a is not completed to a.ab.
        foreach (var (name, there) in new[] { ("a.ab", true), ("a.sh", true), ("b.sh", true), ("c.sh", false), ("a", false), ("AllManifest.sh", false) })
            Assert.Equal(there, ResourceSystem.FileInCache(cache + name));
    }
    /// <summary>
    /// Puts the packed folder inside the saved one, so that the test can write a Version.txt of its
    /// own.
    /// </summary>
    sealed class Packaged : Host { public override string PackedFolder => Path.Combine(SavedFolder, "packed"); }

    [Fact]
    public void An_archive_never_writes_outside_its_folder()
    {
        using var app = Stage.Empty();
        var folder = app.Host.SavedFolder;
        // Create mode allows one open entry at a time, so each writer is closed before the next.
        // The archive's directory is written when the zip is closed, which must come before
        // unpacking.
        using (var zip = ZipFile.Open(folder + "/a.zip", ZipArchiveMode.Create))
            foreach (var name in (string[])["in/one.txt", "../out.txt"]) using (var text = new StreamWriter(zip.CreateEntry(name).Open())) text.Write(name);
        var told = new List<string>();
        // Seen from target, ../out.txt is out.txt in the folder above. That entry makes the result
        // false, while the one before it stays written and reported.
        Assert.False(UnpackTools.UnPackByZip(folder + "/a.zip", folder + "/target", told.Add));
        Assert.Equal(["in/one.txt"], told);
        Assert.Equal("in/one.txt", File.ReadAllText(folder + "/target/in/one.txt"));
        Assert.False(File.Exists(folder + "/out.txt"));
    }

    [Fact]
    public void Settings_survive_a_damaged_file()
    {
        using var home = new Host();
        // Each call is a new start on the same folder; home outlives the apps, so values pass
        // between them through files alone.
        App Start() => new(new Captain.Disk(home.SavedFolder));
        using (var app = Start()) { app.Prefs.Set("music", 1); app.Prefs.Set("zoom", 0.5); }
        File.WriteAllText(home.SavedFolder + "/settings.json", "{\"music\":");
        using (var app = Start())
        {
            Assert.Equal(("1", false), (app.Prefs.Get("music"), app.Prefs.Has("zoom")));       // as it was before the last change
            app.Prefs.Set("zoom", 0.25);
        }
        // Music was not set again after the damage, so finding it shows that recovered values are
        // saved along with the new zoom. An absent key gives the default, 7.
        using (var app = Start()) Assert.Equal(("1", "0.25", 7), (app.Prefs.Get("music"), app.Prefs.Get("zoom"), app.Prefs.Get("none", 7)));
    }

    [Fact, System.Diagnostics.CodeAnalysis.SuppressMessage("Security", "CA5351", Justification = "Servers know files by this mark.")]
    public void The_list_of_packs_knows_every_file_that_came_with_the_game()
    {
        using var app = Stage.Empty();
        app.Finish(ResourceSystem.Instance.LoadTextDataVersionTxt());
        // Names in the list differ from paths on disk: tables lie under TextData instead of Data,
        // and packs in abandroid. Marks are MD5 sums in lower-case hex.
        foreach (var (name, packed) in new[] { ("Data/Table/Skill.bytes", "TextData/Table/Skill.bytes"), ("misc.ab", "abandroid/misc.ab"), ("abandroid", "abandroid/abandroid") })
            Assert.True(ResourceSystem.Instance.FileHasPackIn(name, Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(File.ReadAllBytes($"{app.Host.PackedFolder}/{packed}")))), name);
        // An unknown name is answered with false even when the mark is null.
        Assert.False(ResourceSystem.Instance.FileHasPackIn("nothing", null!));
    }

    [Fact]
    public void A_database_begins_as_the_bytes_it_is_given()
    {
        using var app = Stage.Empty();
        var manager = new Node("Database", app.Keep).Add<SQLManager>();
        // Reads Connection anew on each call, because Initialize may have replaced it.
        void Say(string command) { using var said = manager.Connection!.CreateCommand(); said.CommandText = command; said.ExecuteNonQuery(); }
        // No bytes are a valid beginning: SQLite takes an empty file for a new database.
        manager.InitDatabase("ship.db", [], app.Host.SavedFolder + "/sql");
        Say("create table crew (name text)");
        manager.Initialize(true);                          // the file is there and stays
        Say("insert into crew values ('Tove')");
        var heard = Stage.Told();
        (manager.OverwriteIfExists, manager.DebugTrace) = (true, true);
        // With overwriting on, the empty bytes replace the file, so the table crew is gone and the
        // insert must throw.
        manager.Initialize(true);
        Assert.Throws<Microsoft.Data.Sqlite.SqliteException>(() => Say("insert into crew values ('Tove')"));
        Say("select 'Ada'");
        Assert.Contains(heard, line => line.Contains("select 'Ada'"));
        manager.InitDatabase("x", [], "/proc/none");       // one is open already
        Assert.NotNull(manager.Connection);
        // Now the new place is used, and since Linux lets no folder be made under /proc, no
        // connection is left.
        manager.Initialize(true);
        Assert.Null(manager.Connection);
    }
}
