/*
 * Gives each test a stage, a temporary folder and a log of its own, and the means to build nodes
 * from a few lines of XML. Make wraps the XML in a template, zips it in memory, opens the archive
 * as content and makes the node. Witness keeps the record that tests compare.
 */
using System.IO.Compression;
using System.Text;

namespace Lantern.Engine.Tests;

/// <summary>A silent stage over an empty content folder of its own, which a test fills with small files.</summary>
public abstract class SmallStage : IDisposable
{
    /// <summary>
    /// Folder is set by its initializer before this body runs, so the Stage can open it. The Take
    /// drops what an earlier test on this thread left behind.
    /// </summary>
    protected SmallStage()
    {
        Stage = new Stage(Folder);
        Log.Lines.Add(Logged.Add);
        Witness.Take();
    }

    protected string Folder { get; } = Directory.CreateTempSubdirectory("lantern-test").FullName;
    protected Stage Stage { get; }
    protected List<string> Logged { get; } = [];

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Stage.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    protected static byte[] Zip(params (string Path, byte[] Bytes)[] files)
    {
        var bytes = new MemoryStream();
        // The archive writes its directory only when disposed, so the bytes are read after this
        // block. Each entry is closed before the next, as only one may be open while creating.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (path, content) in files)
            {
                using var entry = zip.CreateEntry(path).Open();
                entry.Write(content);
            }
        }
        return bytes.ToArray();
    }

    protected static void Template(string id, string root) =>
        Content.Open(Zip(($"templates/{id}.xml", Encoding.UTF8.GetBytes($"<template>\n{root}\n</template>"))));

    /// <summary>
    /// The id is the same on every call, so the latest root takes the place of the one before.
    /// </summary>
    protected static Node Make(string root)
    {
        Template("T@1", root);
        return Content.Make("T@1")!;
    }
}

/// <summary>Writes down every step and operation it gets.</summary>
public class Witness : Component
{
    /// <summary>
    /// One list for each thread, so that tests running side by side do not mix their notes. An
    /// initializer would run for the first thread only, hence the ??= in Seen.
    /// </summary>
    [ThreadStatic] private static List<string>? _seen;

    public static List<string> Seen => _seen ??= [];

    /// <summary>What was seen since the last call.</summary>
    public static string Take()
    {
        var all = string.Join(' ', Seen);
        Seen.Clear();
        return all;
    }

    /// <summary>
    /// The mark lets a template call it: op="Note:hit" arrives here with "hit".
    /// </summary>
    [Op] public void Note(string what) => Seen.Add(what);

    protected override void OnMeet(Volume mine, Volume other) => Seen.Add($"{Node.Name}.meet.{other.Node.Name}");
    protected override void OnLeave(Volume mine, Volume other) => Seen.Add($"{Node.Name}.leave.{other.Node.Name}");
}
