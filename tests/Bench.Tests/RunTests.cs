using System.Diagnostics;

namespace Lantern.Bench.Tests;

public class RunTests
{
    /// <summary>The runs that need a window are tried by <c>tools/Bench/run all</c>.</summary>
    [Fact]
    public async Task EveryRunThatNeedsNoWindowStarts()
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Lantern.Bench.dll"), "all", "windowless"]);
        start.RedirectStandardOutput = true;
        using var bench = Process.Start(start)!;
        var told = await bench.StandardOutput.ReadToEndAsync();
        await bench.WaitForExitAsync();
        Assert.True(bench.ExitCode == 0, told);
        Assert.Contains("runs: codec", told);
    }
}
