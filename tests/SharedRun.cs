using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Lantern.Tests;

/// <summary>
/// Lets several processes share one run. The game lives in static fields, so a process plays one game at a time; where the variable
/// SHARE names a folder, a test runs in the process that is the first to claim it there. Without it, everything runs here.
/// </summary>
/// <remarks>
/// Each process writes two lists into the folder: "NUMBER.all", its tests with the assembly and name of each, and "NUMBER.passed".
/// A test that is in no list of passed tests has failed, or was never finished. AGAIN names one test to be run once more.
/// </remarks>
internal sealed class SharedRun(IMessageSink messages) : XunitTestFramework(messages)
{
    private static readonly string? Folder = Environment.GetEnvironmentVariable("SHARE");
    private static readonly string? Again = Environment.GetEnvironmentVariable("AGAIN");
    private static readonly Lock Writing = new();

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        Folder == null ? base.CreateExecutor(assembly) : new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private static bool Claim(ITestCase test)
    {
        if (Again != null) return Again == test.UniqueID;
        try
        {
            File.Open(Path.Combine(Folder!, test.UniqueID), FileMode.CreateNew).Dispose();
            return true;
        }
        catch (IOException) when (File.Exists(Path.Combine(Folder!, test.UniqueID)))
        {
            return false;
        }
    }

    private static void Note(string list, IEnumerable<string> lines)
    {
        lock (Writing) File.AppendAllLines(Path.Combine(Folder!, $"{Environment.ProcessId}.{list}"), lines);
    }

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var runner = new Runner(TestAssembly, [.. tests], DiagnosticMessageSink, results, options);
            await runner.RunAsync();
        }
    }

    private sealed class Runner : XunitTestAssemblyRunner
    {
        public Runner(
            ITestAssembly assembly, List<IXunitTestCase> tests, IMessageSink messages, IMessageSink results,
            ITestFrameworkExecutionOptions options)
            : base(assembly, tests, messages, results, options)
        {
            // Each process begins at another place of the same round, so that they only meet at the end.
            TestCollectionOrderer = new Round();
            Note("all", tests.Select(test => $"{test.UniqueID}\t{typeof(SharedRun).Assembly.Location}\t{test.DisplayName}"));
        }

        protected override async Task<RunSummary> RunTestCollectionAsync(
            IMessageBus bus, ITestCollection collection, IEnumerable<IXunitTestCase> tests, CancellationTokenSource cancel)
        {
            var sum = new RunSummary();
            foreach (var test in tests)
            {
                if (cancel.IsCancellationRequested || !Claim(test)) continue;
                var one = await base.RunTestCollectionAsync(bus, collection, [test], cancel);
                if (one.Failed == 0) Note("passed", [test.UniqueID]);
                sum.Aggregate(one);
            }
            return sum;
        }
    }

    private sealed class Round : ITestCollectionOrderer
    {
        public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections)
        {
            var (part, parts) = (0, 1);
            if (Environment.GetEnvironmentVariable("SHARE_PART")?.Split('/') is [var first, var second])
                (part, parts) = (int.Parse(first), int.Parse(second));
            var all = collections.OrderBy(collection => collection.DisplayName, StringComparer.Ordinal).ToList();
            var start = all.Count * part / parts;
            return all.Skip(start).Concat(all.Take(start));
        }
    }
}
