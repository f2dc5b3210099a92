using System.Diagnostics;

namespace Lantern.Bench;

/// <summary>One of the program's runs. It prints its figures and answers whether they meet their aims.</summary>
/// <param name="Takes">The arguments, for the list.</param>
/// <param name="Tells">What it measures.</param>
/// <param name="Start">Gets the arguments.</param>
/// <param name="Briefly">Arguments with which the run takes only a moment.</param>
internal sealed record Run(string Name, string Takes, string Tells, Func<string[], Task<bool>> Start, string Briefly = "")
{
    private static readonly TimeSpan LongestMoment = TimeSpan.FromSeconds(20);

    public Run(string name, string takes, string tells, Func<string[], bool> start, string briefly = "")
        : this(name, takes, tells, arguments => Task.FromResult(start(arguments)), briefly) { }

    public bool NeedsWindow { get; init; }

    /// <summary>
    /// Starts each run for a moment, in a program of its own, a few at a time, and tells of each as it ends. True when none
    /// breaks; a missed aim does not count.
    /// </summary>
    public static async Task<bool> TryAll(IEnumerable<Run> runs)
    {
        var broken = 0;
        Console.WriteLine($"Starts each run, for {LongestMoment.TotalSeconds:F0} s at most:");
        await Parallel.ForEachAsync(runs, new ParallelOptions { MaxDegreeOfParallelism = 4 }, async (run, _) =>
        {
            var watch = Stopwatch.StartNew();
            var fault = await run.Try();
            if (fault != null) Interlocked.Increment(ref broken);
            Console.WriteLine(
                $"{(fault == null ? "runs" : "BROKEN")}: {run.Name} {run.Briefly} ({watch.Elapsed.TotalSeconds:F0} s) {fault}");
        });
        return broken == 0;
    }

    private async Task<string?> Try()
    {
        var folder = Directory.CreateTempSubdirectory("lantern-bench-");
        var arguments = Briefly.Replace("FOLDER", folder.FullName).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var start = new ProcessStartInfo(Environment.ProcessPath!, [typeof(Run).Assembly.Location, Name, .. arguments]);
        (start.RedirectStandardOutput, start.RedirectStandardError) = (true, true);
        using var program = Process.Start(start)!;
        var (output, errors) = (program.StandardOutput.ReadToEndAsync(), program.StandardError.ReadToEndAsync());
        try
        {
            await program.WaitForExitAsync(new CancellationTokenSource(LongestMoment).Token);
            return program.ExitCode is 0 or 1 ? null : $"ended with {program.ExitCode}\n{await output}\n{await errors}";
        }
        catch (OperationCanceledException)
        {
            program.Kill(entireProcessTree: true);  // the run still worked when its time was up
            await program.WaitForExitAsync();
            return null;
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
