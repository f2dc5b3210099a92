using System.Diagnostics;
using Lantern.Engine;
using Lantern.Game.Script;

namespace Lantern.Bench;

/// <summary>How long the design tables hold up the start.</summary>
internal static class ScriptRun
{
    private const int LimitMilliseconds = 150;

    public static bool Load()
    {
        using var stage = new Stage(Content.Locate());
        var files = Directory.GetFiles(Path.Combine(Content.Locate(), "scripts", "tables"));
        var tables = string.Join(',', files.Select(file => $"'{Path.GetFileNameWithoutExtension(file)}'"));

        var watch = Stopwatch.StartNew();
        var script = ScriptSystem.GetInstance();
        var started = watch.ElapsedMilliseconds;
        script.Run($$"""
            local Store = require "store"
            for _, name in ipairs { {{tables}} } do
              local first = Store.ids(name)[1]
              if first then Store.text(name, Store.row(name, first)) end
            end
            """, "bench");
        var whole = watch.ElapsedMilliseconds;

        Console.WriteLine($"started in {started} ms; {whole} ms with a row of all {files.Length} tables (limit {LimitMilliseconds})");
        return whole < LimitMilliseconds;
    }
}
