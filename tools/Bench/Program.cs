using Lantern.Bench;

switch (args)
{
    case ["sprites"]: return Benchmarks.Sprites() ? 0 : 1;
    case ["battle"]: return Benchmarks.Battle() ? 0 : 1;
    case ["start"]: return Benchmarks.Start() ? 0 : 1;
    case ["still"]: return Benchmarks.Still() ? 0 : 1;
    case ["metronome"]: return SoundRuns.Metronome() ? 0 : 1;
    case ["latency"]: return SoundRuns.Latency() ? 0 : 1;
    case ["press"]: return PressRun.Measure() ? 0 : 1;
    case ["listen", var file]: return ListenRun.Record(file) ? 0 : 1;
    case ["listen", var folder, var seconds]: return FightSound.Record(folder, int.Parse(seconds)) ? 0 : 1;
    case ["script"]: return ScriptRun.Load() ? 0 : 1;
    case ["memory", ..]: return MemoryRun.Measure(Number(1, 3), Number(2, 10)) ? 0 : 1;
    case ["bag"]: return BagRun.Measure() ? 0 : 1;
    case ["screens"]: return ScreensRun.FirstMinutes() ? 0 : 1;
    case ["city"]: return ScreensRun.City() ? 0 : 1;
    case ["watch", var folder, var level, var between, .. var line]:
        return WatchRun.Draw(folder, int.Parse(level), float.Parse(between), string.Join(", ", line)) ? 0 : 1;
    case ["levels", var drummer, .. var levels]: return WatchRun.Tell(drummer, levels) ? 0 : 1;
    case ["scenes", .. var names]: return ScenesRun.Measure(names) ? 0 : 1;
    case ["fight", ..]: return FightRun.Measure(Number(1, 180)) ? 0 : 1;
    case ["codec"]: return NetworkRuns.Codec() ? 0 : 1;
    case ["fuzz", ..]: return await NetworkRuns.Fuzz(Number(1, 1_000_000), Number(2, Random.Shared.Next())) ? 0 : 1;
    case ["kill", ..]: return await NetworkRuns.Kill(Number(1, 5)) ? 0 : 1;
    case ["crowd", ..]: return await NetworkRuns.Crowd(Number(1, 10)) ? 0 : 1;
    case ["robots", ..]: return NetworkRuns.LoadScene(Number(1, 1000), Number(2, 60)) ? 0 : 1;
    case ["load", ..]: return await NetworkRuns.Load(Number(1, 200), Number(2, 60)) ? 0 : 1;
    case [Benchmarks.FirstPictureCommand]:
        Benchmarks.FirstPicture();
        return 0;
    default:
        Console.Error.WriteLine("""
            tools/Bench/run sprites   frames a second with 500 moving pictures of 64 pixels and 100 labels
            tools/Bench/run battle    frames a second of the demonstration: five layers, twelve puppets, drums, a window
            tools/Bench/run start     seconds from the start of the program to the demonstration's first picture
            tools/Bench/run still     bytes allocated in a frame in which nothing changes
            tools/Bench/run metronome the beat clock against the samples played, with a smooth and a stepping device
            tools/Bench/run latency   sample frames from a key press to its sound in the mix
            tools/Bench/run press     milliseconds from a key press, as the window system gets it, to its first sample in the mix
            tools/Bench/run listen    FILE: an evening's sound as the player hears it, as 32 bit floats in two channels
                                      FOLDER SECONDS: that of the fullest battle, with music, drums, calls and blows once more apart
            tools/Bench/run script    milliseconds to load the main script and read one row of each table
            tools/Bench/run bag       milliseconds to open a bag of 500 different goods, and frames a second while it scrolls
            tools/Bench/run screens   the longest frame while each screen opens for the first time, from the login to a victory
            tools/Bench/run city      the same for every door of the city
            tools/Bench/run scenes    [names, with * and ?]: the same for test scenes; all of them without a name
            tools/Bench/run fight     [seconds]: frames, work and memory of the fullest battle, drummed for three minutes
            tools/Bench/run watch     FOLDER LEVEL SECONDS [keys]: pictures of a level in play, one for each so many seconds; on roads also with keys of
                                      world/levels.lua that are only tried: watch /tmp/ring 2001 2 "walkIn = 'Ring', minds = '1:Charger'"
            tools/Bench/run levels    steady|average|poor|silent LEVEL …: who wins, when, and how hurt, with what earlier wins have brought
            tools/Bench/run memory    [rounds] [battles]: memory after each round of the city's doors and each battle
            tools/Bench/run codec     requests encoded and decoded a second on one core
            tools/Bench/run fuzz      [frames] [seed]: a million random and spoiled frames each against server and client
            tools/Bench/run kill      [rounds]: what the save holds when the server is killed amid 1,000 requests
            tools/Bench/run crowd     [seconds]: a player's answer times among 2,000 silent connections and 50 that make accounts
            tools/Bench/run robots    [robots] [seconds]: the game's own load test, 1,000 robots that play its levels for a minute
            tools/Bench/run load      [robots] [seconds]: answer times with 200 robots on one server for a minute
            """);
        return 2;
}

int Number(int place, int otherwise) => place < args.Length ? int.Parse(args[place]) : otherwise;
