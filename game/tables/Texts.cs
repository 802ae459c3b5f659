namespace Orvelund.Game;

/// <summary>One text of the game in every language.</summary>
public sealed class RecordYuYanBao : RecordBase
{
    public uint YuYanID;
    public string LanChinese = "", LanEnglish = "";
}

public sealed class TableYuYanBao() : UniqueTable<RecordYuYanBao, uint>("YuYanBao", row => row.YuYanID)
{
    public List<RecordYuYanBao> AllYuYanBaoRecord => Rows;
}
