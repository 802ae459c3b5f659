namespace Orvelund.Game;

/// <summary>One row of a table. Its public fields are the columns; what a row leaves out keeps the field's own value.</summary>
public abstract class RecordBase
{
    /// <summary>Works out the fields that follow from others, once, while the table loads.</summary>
    public virtual void DealRecordData() { }

    /// <summary>Takes the row's texts from the language table, which is loaded before all others.</summary>
    public virtual void LoadYYBText() { }

    /// <summary>Number 0 keeps the text that stands in the row.</summary>
    protected static void Translate(ref string text, uint yybID)
    {
        if (yybID != 0) text = TableHelper.GetTextByYYBID(yybID);
    }
}
