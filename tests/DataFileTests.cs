using System.Text;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class DataFileTests
{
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

        var own = ResourcePath.sGetResourceCachePath() + "Table/AllParams.bytes";
        var other = File.ReadAllBytes(ResourcePath.GetStreamResPath() + "TextData/Table/BuildingList.bytes");
        ResourcePath.sCacheLocalFile(own, other);
        Assert.StartsWith("{\"AllBuildingListRecord\"", Read(app));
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
        var said = "";
        Log.Written += (_, text) => said += text;
        var file = ResourceSystem.Instance.GetTextSceneConfigBytesData("Deep_99.bytes");
        var reading = app.Routines.Start(file.StartLoadData());
        while (!reading.Done) app.Step();
        Assert.Equal("", file.dataStr);
        Assert.Contains("从StreamAssets中加载文件错误：", said);
    }
}
