using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class TableTests
{
    [Fact]
    public void All_tables_load_and_their_rows_are_found()
    {
        using var app = Stage.Empty();
        app.Step();
        var errors = new List<string>();
        Log.Written += (kind, text) => { if (kind == LogKind.Error) errors.Add(text); };
        var watch = System.Diagnostics.Stopwatch.StartNew();
        app.Routines.Start(TableManager.Instance.LoadAllTableData());
        app.Wait(2);
        Console.WriteLine("LOAD " + watch.ElapsedMilliseconds);
        Assert.Equal("Dynamo Room", TableHelper.GetRoomDataRecord(201)!.RoomName);
        Assert.Empty(errors);
    }
}
