using Lantern.Server;
using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>
/// Plays the levels with lessons or conversations as a player who has seen no lesson yet, answers at random, pauses, and changes every
/// setting that can be changed. MEDDLE=1-60 plays 60 fights, which are always the same; MEDDLE=1005:24 plays one alone.
/// </summary>
public class MeddledFightTests(ITestOutputHelper output) : TutorialPlay
{
    private const int MostSeconds = 260, FullGauge = 1000, FirstMarch = 201, LastTutorialLevel = 1006, Ahead = 12;

    private static readonly int[] Teaching =
    [
        1001, 1002, 1003, 1004, 1005, 1006, 1007, 2002, 2004, 2005, 2006, 2007, 3002, 3003, 3006,
        4001, 4006, 4008, 5002, 5005, 5006, 5008, 6003, 6007, 7006, 7008, 8001, 8003, 8006, 8007,
    ];

    private readonly List<string> _did = [];
    private ControlsWatch? _watch;

    private enum Way { Learns, Refuses, Pauses, Switches, Drums, Anything }

    protected override bool ShowsLevelUps => false;

    private static UIManager Screens => UIManager.Instance;

    public override void Frame()
    {
        base.Frame();
        _watch?.Look();
    }

    [Fact]
    public void WhateverIsTappedTheFightGoesOn()
    {
        var faults = new List<string>();
        NewRoleInTheWorld();
        foreach (var (level, dice) in Plan())
        {
            // Shifted in each round of the levels, so that every level meets every way.
            var way = (Way)((dice + dice / Teaching.Length) % Enum.GetValues<Way>().Length);
            var (name, errors) = ($"{level}:{dice} {way}", Errors.Count);
            _did.Clear();
            try
            {
                PlayOut(level, way, new Random(dice));
            }
            catch (Xunit.Sdk.XunitException fault)
            {
                faults.Add($"{name}: {fault.Message} Last: {string.Join(", ", _did.TakeLast(10))}");
            }
            faults.AddRange(Errors.Skip(errors).Concat(_watch?.Faults ?? []).Select(fault => $"{name}: {fault}"));
            _watch = null;
            output.WriteLine($"{name} {(Verdict == null ? "left" : Verdict.Value ? "won" : "lost")}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static IEnumerable<(int Level, int Dice)> Plan()
    {
        var asked = Environment.GetEnvironmentVariable("MEDDLE") ?? "1-12";
        if (asked.Contains(':')) return [(int.Parse(asked.Split(':')[0]), int.Parse(asked.Split(':')[1]))];
        var ends = asked.Split('-').Select(int.Parse).ToList();
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1).Select(dice => (Teaching[dice % Teaching.Length], dice));
    }

    private void PlayOut(int level, Way way, Random dice)
    {
        Forget(level);
        PianoInputVo.OneButton = dice.Next(3) > 0;
        EnterLevel(level);
        Chance.Seed(dice.Next());
        _watch = new ControlsWatch();
        for (var began = Now.Real; Verdict == null && Now.Real - began < MostSeconds;) Act(way, dice);
    }

    /// <summary>Puts the role back to what it was before this level, with no story read.</summary>
    private void Forget(int level)
    {
        foreach (var scene in ConfigManager.Instance.GetAllStoryDBNode()) LocalDateManager.SetBoolById($"Story{scene.id}", false);
        for (var step = 9000; step < 9100; step++) LocalDateManager.SetBoolById($"LocalKeyRead{step}", false);
        LocalDateManager.SetStringById("guideIDs", "");
        OnServer(player =>
        {
            player.Profile.Level = Math.Min(ConfigManager.Instance.getLevelByDBNode(level)!.level + Ahead, BattleQueueVo.MAX_LEVEL);
            player.Bag.Add(Currency.Stamina, 20);
            player.State<UltimateState>().Energy = FullGauge;
            player.State<CampaignState>().Levels.Clear();
            player.State<GuideState>().Lines.Clear();
            player.State<GuideState>().Lines[0] = level > LastTutorialLevel ? new GuidePlace(GuideVo.Finished, 0)
                : new GuidePlace(2, FirstMarch);
        });
        OpenLevel(level);
        ReturnToTheWorld();
    }

    private void Act(Way way, Random dice)
    {
        // The army is healed, so that the fight lasts long enough for the lessons.
        if (Now.Scale > 0 && dice.Next(3) > 0)
            foreach (var own in RoleProbe.Instance.mTeam1.FindAll(own => own.Alive() && !own.isDead()))
                WalkInLevelTest.WoundTo(own.foeControl!, 1);

        if (NoviceTips.IsNovicePlaying) Do("#Escape", "xinshouTf", "gaoshouTf", "xinshou2Tf");
        else if (Screens.HasView(UIBaseType.BattlePause)) Do("twoDrums", "oneButton", "btnWays", "#P", "#Escape", "goonBtn");
        else if (Now.Scale == 0 || Visible("btnLater") || !Screens.isOnlyBattleUIView) Answer();
        else if (dice.Next(way is Way.Drums or Way.Learns ? 14 : 5) > 0) DrumOn(dice);
        else if (way == Way.Pauses) Do("#P");
        else Do("#P", "btnAuto", "btnAuto", "hint", "hint", "SpeedUpObg", "m_TeachBtn", "statistics", "title", "#U", "#R", "#Escape");

        void Answer()
        {
            switch (way is Way.Switches or Way.Anything or Way.Drums ? (Way)dice.Next(4) : way)
            {
                case Way.Learns: Do("#Return", "lesson"); break;
                case Way.Refuses: Do("#Escape", "btnLater", "#Return", "btnLater", "btnDecline"); break;
                case Way.Pauses: Do("#P", "#Return", "lesson"); break;
                default: Do("#F", "#J", "#K", "#D", "#U", "#R", "#S", "#L"); break;
            }
        }

        // Does one of these at random: a name after "#" is a key, any other is tapped.
        void Do(params string[] any)
        {
            var what = any[dice.Next(any.Length)];
            _did.Add($"{Now.Real:0.0} {what}");
            if (what.StartsWith('#')) Stage.Press(what[1..]);
            else if (Target(what) is { } target) Stage.Tap(target);
            Play(0.1f + dice.NextSingle());
        }

        Node? Target(string what) => what switch
        {
            "lesson" => Stage.Root.Below<GuideOverlay>().FirstOrDefault()?.m_CloneObj ?? Node.Named("m_curtain"),
            "hint" => Node.Named("m_hints")?.Below<BattleSingleSkillCombo>().OrderBy(_ => dice.Next()).FirstOrDefault()?.Node,
            _ => Node.Named(what),
        };
    }

    // A command by one key or, on two drums, by four.
    private void DrumOn(Random dice)
    {
        var (pad, drums) = dice.Next(6) switch
        {
            0 => (Pad.Defend, "FJJJ"),
            1 => (Pad.March, "FFFJ"),
            2 => (Pad.Break, "FJFJ"),
            3 => (Pad.Ultimate, "JFJJ"),
            _ => (Pad.Attack, "JJFJ"),
        };
        foreach (var key in PianoInputVo.OneButton ? string.Concat(Enumerable.Repeat(pad, Math.Max(PianoInputVo.keyCount, 1))) : drums)
        {
            for (var frame = 0; !TryPress($"{key}"); frame++)
            {
                if (frame > 240 || Verdict != null || Now.Scale == 0 || !Screens.isOnlyBattleUIView) return;
                Frame();
            }
            if (pad is Pad.Attack or Pad.Defend) _watch!.NotePress();
            Play(0.1f);
        }
        Play(PianoInputController.intervalTime);
    }
}
