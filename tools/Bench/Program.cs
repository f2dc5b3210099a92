using Lantern.Bench;

Run[] runs =
[
    new("sprites", "", "frames a second with 500 moving pictures of 64 pixels and 100 labels",
        _ => Benchmarks.Sprites()) { NeedsWindow = true },
    new("metronome", "", "the beat clock against the samples played, with a smooth and a stepping device", _ => SoundRuns.Metronome()),
    new("latency", "", "sample frames from a key press to its sound in the mix", _ => SoundRuns.Latency()),
    new("press", "", "milliseconds from a key press, as the window system gets it, to its first sample in the mix",
        _ => PressRun.Measure()) { NeedsWindow = true },
    new("heard", "[seconds] [quiet|busy] [pulseaudio|alsa]", "gaps, beat and taps of the fullest battle, as a real sound server plays it",
        given => HeardRun.Measure(Number(given, 0, 180), given.ElementAtOrDefault(1) == "busy",
            given.ElementAtOrDefault(2) ?? "pulseaudio"), "3") { NeedsWindow = true },
    new("sound-lost", "[pulseaudio|alsa]", "what becomes of beat and sound when the sound server hangs, ends and starts again",
        given => HeardRun.Break(given.ElementAtOrDefault(0) ?? "pulseaudio")) { NeedsWindow = true },
    new("listen", "FILE", "an evening's sound as the player hears it, as 32 bit floats in two channels",
        given => ListenRun.Record(given[0]), "FOLDER/sound"),
    new("script", "", "milliseconds to load the main script and read one row of each table", _ => ScriptRun.Load()),
    new("bag", "", "milliseconds to open a bag of 500 different goods, and frames a second while it scrolls",
        _ => BagRun.Measure()) { NeedsWindow = true },
    new("screens", "", "the longest frame while each screen opens for the first time, from the login to a victory",
        _ => ScreensRun.FirstMinutes()) { NeedsWindow = true },
    new("city", "", "the same for every door of the city", _ => ScreensRun.City()) { NeedsWindow = true },
    new("fight", "[seconds]", "frames, work and memory of the fullest battle, drummed for three minutes",
        given => FightRun.Measure(Number(given, 0, 180)), "3") { NeedsWindow = true },
    new("watch", "FOLDER LEVEL SECONDS [keys]", """
        pictures of a level in play, one for each so many seconds; on roads also with keys of world/levels.lua
        that are only tried: watch /tmp/ring 2001 2 "walkIn = 'Ring', minds = '1:Charger'"
        """, given => WatchRun.Draw(given[0], int.Parse(given[1]), float.Parse(given[2]), string.Join(", ", given[3..])), "FOLDER 1001 5"),
    new("sight", "1|2|3 LEVELS", "for how many of 60 seconds faces and life bars are hidden at that speed, and by what",
        given => SightRun.Tell(int.Parse(given[0]), given[1..]), "1 1001"),
    new("month", "average|two|curious|bad|saturday [evenings] [FOLDER]",
        "weeks of evenings of one player, as a table; FOLDER/8 keeps the data of the eighth, for ./play --data",
        given => MonthRun.Live(given[0], Number(given, 1, 14), given.ElementAtOrDefault(2)), "bad 1"),
    new("memory", "[rounds] [battles]", "memory and longest frame of each round of the city's doors and each battle",
        given => MemoryRun.Measure(Number(given, 0, 3), Number(given, 1, 10)), "1 1") { NeedsWindow = true },
    new("codec", "", "requests encoded and decoded a second on one core", _ => NetworkRuns.Codec()),
    new("fuzz", "[frames] [seed]", "a million random and spoiled frames each against server and client",
        given => NetworkRuns.Fuzz(Number(given, 0, 1_000_000), Number(given, 1, Random.Shared.Next())), "1000 1"),
    new("kill", "[rounds]", "what the save holds when the server is killed amid 1,000 requests",
        given => NetworkRuns.Kill(Number(given, 0, 5)), "1"),
    new("crowd", "[seconds]", "a player's answer times among 2,000 silent connections and 50 that make accounts",
        given => NetworkRuns.Crowd(Number(given, 0, 10)), "1"),
    new("robots", "[robots] [seconds]", "the game's own load test, 1,000 robots that play its levels for a minute",
        given => NetworkRuns.LoadScene(Number(given, 0, 1000), Number(given, 1, 60)), "3 1"),
    new("load", "[robots] [seconds]", "answer times with 200 robots on one server for a minute",
        given => NetworkRuns.Load(Number(given, 0, 200), Number(given, 1, 60)), "5 1"),
];

switch (args)
{
    case ["all"]: return await Run.TryAll(runs) ? 0 : 1;
    case ["all", "windowless"]: return await Run.TryAll(runs.Where(run => !run.NeedsWindow)) ? 0 : 1;
    case [var name, .. var given] when Array.Find(runs, run => run.Name == name) is { } run
        && given.Length >= run.Takes.Split(' ').Count(IsMust):
        return await run.Start(given) ? 0 : 1;
    default:
        foreach (var run in runs)
            Console.Error.WriteLine($"tools/Bench/run {run.Name,-12} {(run.Takes == "" ? "" : run.Takes + ": ")}"
                + $"{run.Tells.Replace("\n", "\n" + new string(' ', 29))}");
        Console.Error.WriteLine("tools/Bench/run all          [windowless]: starts each of them for a moment, and tells which are broken");
        return 2;
}

static bool IsMust(string argument) => argument is not ("" or ['[', ..]);

static int Number(string[] given, int place, int otherwise) => place < given.Length ? int.Parse(given[place]) : otherwise;
