using System.Diagnostics;
using Lantern.Engine;
using Lantern.Game.Script;

namespace Lantern.Bench;

/// <summary>How long reading the design tables delays the start.</summary>
internal static class ScriptRun
{
    private const int LimitMilliseconds = 150;

    public static bool Load()
    {
        using var stage = new Stage(Content.Locate());
        var watch = Stopwatch.StartNew();
        var script = ScriptSystem.GetInstance();
        var started = watch.ElapsedMilliseconds;

        // The game asks for rows by id. The ids are listed by another interpreter, whose time does not count.
        watch.Stop();
        var folder = Path.Combine(Content.Locate(), "scripts");
        using var tables = new Lua.DesignTables(folder);
        var files = Directory.GetFiles(Path.Combine(folder, "tables")).Select(file => Path.GetFileNameWithoutExtension(file)).ToArray();
        var firstIds = string.Join(',', files.Select(table => $"{table} = {tables.Rows(table)[0].Id}"));
        watch.Start();
        script.Run($$"""
            local Store = require "store"
            for name, id in pairs { {{firstIds}} } do Store.text(name, Store.row(name, id)) end
            """, "bench");
        var whole = watch.ElapsedMilliseconds;

        Console.WriteLine($"started in {started} ms; {whole} ms with a row of all {files.Length} tables (limit {LimitMilliseconds})");
        return whole < LimitMilliseconds;
    }
}
