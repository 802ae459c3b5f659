using System.Security.Cryptography;
using System.Text;

namespace Orvelund.Pack;

/// <summary>One packed file: what it is made of, and how.</summary>
/// <param name="Output">its path below the packed folder</param>
/// <param name="Form">stands for the form that its readers expect: another form, and it is made anew</param>
sealed record Job(string Output, string[] Sources, string Form, Action<Stream> Make)
{
    static readonly string packer = typeof(Job).Module.ModuleVersionId.ToString();

    /// <summary>Differs as soon as a file, its name or the form differs.</summary>
    public static string Mark(IEnumerable<string> files, string form)
    {
        var text = new StringBuilder(packer).Append(form);
        foreach (var name in files) text.Append(name).Append(new FileInfo(name) is { Exists: true } file ? $"{file.Length} {file.LastWriteTimeUtc.Ticks}" : "");
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    /// <summary>Makes what changed since last time and removes what nobody makes any more.</summary>
    /// <returns>the files that changed, or nothing when there were mistakes</returns>
    public static List<string>? Run(IReadOnlyList<Job> jobs, string folder, Action<string> mistake)
    {
        var list = Path.Combine(folder, "made");           // every file that is as it should be, with the mark of its sources
        var old = File.Exists(list) ? File.ReadLines(list).Select(line => line.Split('\t')).ToDictionary(p => p[0], p => p[1]) : [];
        var marks = new string?[jobs.Count];
        var changed = new List<string>();
        Parallel.For(0, jobs.Count, i =>
        {
            var (job, path, mark) = (jobs[i], Path.Combine(folder, jobs[i].Output), Mark(jobs[i].Sources, jobs[i].Form));
            if (old.GetValueOrDefault(job.Output) != mark || !File.Exists(path))
                try
                {
                    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                    using (var file = File.Create(path + ".new")) job.Make(file);
                    File.Move(path + ".new", path, overwrite: true);
                    lock (changed) changed.Add(job.Output);
                }
                catch (Exception e) { File.Delete(path + ".new"); lock (changed) mistake($"{job.Output}: {e.Message}"); return; }
            marks[i] = mark;
        });
        foreach (var gone in old.Keys.Except(jobs.Select(job => job.Output)))
        {
            File.Delete(Path.Combine(folder, gone));
            changed.Add(gone);
        }
        if (changed.Count > 0 || marks.Contains(null))
            File.WriteAllLines(list, jobs.Zip(marks).Where(p => p.Second != null).Select(p => $"{p.First.Output}\t{p.Second}"));
        return marks.Contains(null) ? null : changed;
    }
}
