using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>Plays an evening and writes down what it sounds like, with a list of what was on stage when.</summary>
internal sealed class ListenRun(string file) : BattlePlayThrough
{
    // The numbers of the places' doors.
    private static readonly (int Door, string Name)[] Places =
        [(207, "study"), (70, "home"), (31, "map"), (29, "guild"), (9, "arena"), (2, "shop"), (58, "draw")];

    private readonly FileStream _sound = File.Create(file);
    private readonly StreamWriter _list = File.CreateText(Path.ChangeExtension(file, ".txt"));
    private Recording? _recording;

    public static bool Record(string file)
    {
        using var run = new ListenRun(file);
        run.FirstBattle();
        run.Doors();
        Console.WriteLine($"{run._recording!.Length:F0} s written to {file}");
        return true;
    }

    public override void Dispose()
    {
        _recording?.Dispose();
        base.Dispose();
        _list.Dispose();
        _sound.Dispose();
    }

    private void Note(string what) => _list.WriteLine($"{_recording!.Length:F2}\t{what}");

    private void Listen(string what, float seconds)
    {
        Note(what);
        Play(seconds);
    }

    private void FirstBattle()
    {
        _recording = new Recording(_sound);
        Boot();
        Note("login");
        PressStart();
        Play(12);
        CreateRole("Drummer");
        UntilInTheWorld();
        Listen("city", 15);
        Tap("btnCampaign");
        Listen("line-up", 8);
        Tap("btnStart");
        Note("loading");
        UntilTheFightBegins();
        Note("battle");
        for (var command = 1; Verdict == null; command++)
        {
            if (command % 9 == 0)
            {
                Note("a miss");
                Drum(Pad.Attack, late: 0.25f);
            }
            else Drum(command % 3 == 0 ? Pad.Defend : Pad.Attack);
        }
        Note($"won: {Verdict}");
        UntilReported();
        Listen("result", 20);
        ContinueHome();
        Listen("city again", 10);
    }

    private void Doors()
    {
        OnServer(player => player.Grow(60, 3008));
        _recording!.Dispose();
        Reboot();
        _recording = new Recording(_sound);
        PressStart();
        UntilInTheWorld();
        Listen("city of a veteran", 10);
        foreach (var (door, name) in Places)
        {
            ModulesManager.Instance.CommonOpenView(door);
            Play(1);
            for (var lines = 0; Visible("dialogueFrame") && lines < 20; lines++)
            {
                Tap("dialogueFrame");
                Play(0.5f);
            }
            Listen(name, 12);
            for (var tries = 0; !UIManager.Instance.isOnlyMainView && tries < 8; tries++)
            {
                Stage.Press("Escape");
                Play(0.5f);
            }
            Listen("city after " + name, 8);
        }
    }
}
