/*
 * Describes one Job for each table, text and fight map. Tables go through Csv.ToJson and are
 * compressed, texts are compressed as UTF-8, and maps are copied byte for byte. Nothing is read or
 * converted until Job.Run calls a job's Make.
 */
using System.Numerics;
using System.Text;
using Orvelund.Engine;
using Orvelund.Game;
using SharpCompress.Compressors.LZMA;

namespace Orvelund.Pack;

/// <summary>Tables, texts and the rooms of exploration maps, in the form in which the game reads them.</summary>
static class DataFiles
{
    public static IEnumerable<Job> Jobs(string content)
    {
        foreach (var table in TableManager.Instance.AllTables)
        {
            var sheet = Path.Combine(content, "tables", Path.ChangeExtension(table.mTableResName, ".csv"));
            // The fields of the row type serve as the job's form, so a changed field remakes the
            // table even if its sheet is untouched.
            var columns = string.Join(' ', Fields.Of(table.RowType).Select(field => field.ToString()));
            yield return new($"{ResourcePath.strBaseResPath_TextData}/{ResourcePath.strBaseResPath_TextData_Table}/{table.mTableResName}", [sheet], columns,
                file => Compress(Csv.ToJson(File.ReadAllText(sheet), table), file));
        }
        foreach (var text in Directory.GetFiles(Path.Combine(content, "texts")))
            yield return new($"{ResourcePath.strBaseResPath_TextData}/{ResourcePath.strBaseResPath_TextData_XmlBytes}/{Path.GetFileNameWithoutExtension(text)}.bytes",
                [text], "", file => Compress(Encoding.UTF8.GetBytes(File.ReadAllText(text)), file));
        foreach (var map in Directory.GetFiles(Path.Combine(content, "fights"), "*.json"))
            yield return new($"{ResourcePath.strBaseResPath_SceneConfig}/{Path.GetFileNameWithoutExtension(map)}.bytes",
                [map], "", file => file.Write(File.ReadAllBytes(map)));
    }

    /// <summary>Settings of the coder, the size in eight bytes, the stream.</summary>
    static void Compress(byte[] data, Stream file)
    {
        using var body = new MemoryStream();
        byte[] settings;
        // The dictionary is the data size rounded up to a power of two, between 4096 bytes and 1
        // MiB: 5000 bytes get 8192.
        int memory = Math.Clamp((int)BitOperations.RoundUpToPowerOf2((uint)data.Length), 1 << 12, 1 << 20);
        // The coder must be closed before body is read, as closing it writes out the last of the
        // stream.
        using (var coder = LzmaStream.Create(new LzmaEncoderProperties(false, memory), false, body))
        {
            settings = coder.Properties;
            coder.Write(data);
        }
        file.Write(settings);
        file.Write(BitConverter.GetBytes((long)data.Length));
        file.Write(body.ToArray());
    }
}
