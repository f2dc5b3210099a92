using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

/// <summary>A model of a player: how well the hands keep time, and how often the head picks the command that the moment asks for.</summary>
/// <param name="Spread">How many seconds a tap may be off its beat.</param>
/// <param name="Lapses">The share of bars in which nothing is drummed.</param>
/// <param name="Heed">The share of commands that are chosen with care; the others are plain attacks.</param>
public sealed record Drummer(string Name, float Spread, float Lapses, float Heed)
{
    public static readonly Drummer Steady = new("steady", 0.03f, 0, 1), Average = new("average", 0.2f, 0.15f, 0.6f);
    public static readonly Drummer Poor = new("poor", 0.26f, 0.45f, 0.2f), Silent = new("cards alone", 0, 1, 0);

    /// <summary>Keeps time, and knows nothing but Attack.</summary>
    public static readonly Drummer Attacker = new("only Attack", 0.03f, 0, 0);

    /// <summary>
    /// Drums as <see cref="Steady"/> does, with the commands for which a level's own line asks (<see cref="Advice"/>), but at any time,
    /// whenever it asks for them.
    /// </summary>
    public static readonly Drummer Ignorant = Steady with { Name = "ignorant", IgnoresLines = true };

    /// <summary>Drums as <see cref="Steady"/> does, and has not read the level's own line.</summary>
    public static readonly Drummer Unaware = Steady with { Name = "unaware" };

    /// <summary>Drums as <see cref="Steady"/> does, but never dodges a great blow.</summary>
    public static readonly Drummer Blind = Steady with { Name = "blind" };

    private bool IgnoresLines { get; init; }

    /// <summary>The hands of <see cref="Average"/>, but every command is chosen with care.</summary>
    public static readonly Drummer Reader = Average with { Name = "reader", Heed = 1 };

    /// <summary>Keep time and repeat the same commands, whatever the stage shows. On an empty road they only march.</summary>
    public static readonly Drummer[] Loops =
        [.. new[] { "F J D", "F D J F", "D F F K" }.Select((loop, place) => Steady with { Name = $"{place + 1} {loop}", Loop = loop })];

    /// <summary>Keep time, and give the same command in each bar. Like <see cref="Loops"/>, they march on an empty road.</summary>
    public static readonly Drummer[] Lazy =
        [.. new[] { Pad.Attack, Pad.Defend, Pad.Break, Pad.Dodge, Pad.Jump, Pad.March }
            .Select(command => Steady with { Name = $"{command} alone", Loop = $"{command} {command}" })];

    private string Loop { get; init; } = "";

    /// <summary>Plays like the steady drummer, but never keeps a fever for long.</summary>
    public static readonly Drummer Fickle = Steady with { Name = "fickle", Slips = 0.25f };

    /// <summary>The share of commands that fall between two beats and end the fever.</summary>
    public float Slips { get; init; }

    /// <summary>Each command is four taps on two drums, in place of a key.</summary>
    public bool OnTwoDrums { get; init; }

    /// <summary>The taps of each command on two drums.</summary>
    public static readonly Dictionary<string, string> Drums = new()
    {
        [Pad.Attack] = "JJFJ", [Pad.Defend] = "FJJJ", [Pad.Break] = "FJFJ", [Pad.Dodge] = "JFFJ",
        [Pad.Ultimate] = "JFJJ", [Pad.March] = "FFFJ", [Pad.Jump] = "FFJJ", [Pad.Weather] = "JJJJ",
    };

    private const float BarSeconds = 2, Worn = 0.4f;

    /// <summary>How likely the ignorant one gives a command of the line in place of an Attack.</summary>
    private const float Later = 0.3f;

    // What the line asks for now, and what it has asked for.
    private static string? _asked;
    private static int _place;
    private static readonly Queue<string> _late = [];

    /// <summary>The word that names each command in a riddle.</summary>
    public static readonly Dictionary<string, string> Words = new()
    {
        ["歇一轮"] = Advice.Rest, ["换位"] = Pad.Jump, ["闪避"] = Pad.Dodge, ["防御"] = Pad.Defend, ["破防"] = Pad.Break, ["进攻"] = Pad.Attack,
    };

    /// <summary>The sign of a great blow hangs over the army.</summary>
    public static bool IsWarned =>
        Engine.Stage.Current.Root.Below<Part>().Exists(part => part.Node is { Name: "sign", Scale.X: > 0.5f });

    public static bool MustDodge => Offers("6") && IsWarned && !Own.HasDodgedWithin(2 * BarSeconds * Math.Max(1, Now.Scale));

    private static Fight Fight => BattlePlayThrough.Fight;
    private static Role Own => RoleProbe.Instance.ccLeader!;

    /// <summary>Plays one bar. <paramref name="hand"/> is the player's own dice, so that those of the fight stay as they are.</summary>
    public void PlayBar(BattlePlayThrough game, Random hand)
    {
        if (Fight.elapsedTime < BarSeconds)
        {
            _late.Clear();
            _place = 0;
        }
        if (hand.NextSingle() < Lapses)
        {
            game.Play(BarSeconds);
            return;
        }
        // People drum one command a bar, even if a faster fight would take more.
        var next = GameData.pianoController!.theSameActionTime + 0.8f * BarSeconds * Now.Scale;
        game.Until(() => game.Verdict != null || (Beat.IsPlayers(0) && Now.Game >= next), what: "the player's turn");
        if (game.Verdict != null) return;
        var command = Name == Attacker.Name ? Pad.Attack : Choose(hand);
        if (command == Advice.Rest) game.Play(BarSeconds);
        else if (Slips > 0 && hand.NextSingle() < Slips) game.Drum(command, PianoInputController.intervalTime / 2);
        else game.Drum(OnTwoDrums ? Drums[command] : command, Spread * (2 * hand.NextSingle() - 1));
    }

    private string Choose(Random hand)
    {
        if (Loop.Split(' ') is [_, _, ..] loop) return IsRoadFree && Offers("2") ? Pad.March : loop[_place++ % loop.Length];
        var wanted = Name == Unaware.Name ? null : Advice.Wanted;
        if (wanted != null && !IgnoresLines && hand.NextSingle() < Heed) return wanted;
        var usual = Obvious()
            ?? (hand.NextSingle() < Heed ? (IgnoresLines ? null : Read()) ?? Considered(dodges: Name != Blind.Name) : null) ?? Pad.Attack;
        if (!IgnoresLines) return usual;
        if (wanted != null && wanted != _asked) _late.Enqueue(wanted);
        _asked = wanted;
        return usual == Pad.Attack && hand.NextSingle() < Later && _late.TryDequeue(out var late) ? late : usual;
    }

    public static float LifeShare(Role unit) => unit.foeControl!.foeData!.attribute_FoeData.GetLifePercent();

    private static bool Offers(string number) => Fight.CurLevelDBNode!.comboIcon.Split(',').Contains(number);

    private static bool IsRoadFree => !Fight.enemys.Exists(foe => foe.mEntity != null || foe.foeControl!.IsInPlay);

    private static string? Obvious()
    {
        if (IsRoadFree) return Offers("2") ? Pad.March : null;
        return PianoInputController._IsdazhaoEnable && Fight.elapsedTime > 2 * BarSeconds && !MustDodge ? Pad.Ultimate : null;
    }

    /// <summary>The command that a riddle's lantern names, if there is one.</summary>
    internal static string? Read() =>
        Engine.Stage.Current.Root.Below<Role>().Where(role => role.Node.Name.StartsWith("Riddle")).Select(StoryDialogueBubble.Of)
            .SelectMany(bubble => Words.Where(word => bubble?.m_dialogueTf.Text.Contains(word.Key) == true)).Select(word => word.Value)
            .FirstOrDefault();

    private static string? Considered(bool dodges)
    {
        if (Fight.enemys.Exists(IsUnderIce)) return Pad.Break;
        var soldiers = Fight.mys.Where(own => own.mEntity is SoldierEntity && !own.isDead()).OrderByDescending(own => own.X).ToList();
        var last = GameData.pianoController!.theSameAction;
        if (MustDodge && dodges) return Pad.Dodge;
        if (WeatherOnClick.FirstOnStage() is { } weather && (IsForAttack(weather) || soldiers.Append(Own).Any(IsHurt))) return Pad.Weather;
        if (Offers("5") && soldiers is [var front, var next, ..] && IsHurt(front) && LifeShare(next) > 2 * Worn) return Pad.Jump;
        if (last != CommondActionType.Fanji && soldiers.Take(1).Append(Own).Any(IsHurt)) return Pad.Defend;
        return Offers("4") && last == CommondActionType.Attack && (IsHeardOften || !Fight.enemys.Exists(IsWeakened)) ? Pad.Break : null;
    }

    private static bool IsHeardOften => GameData.pianoController!.theSameActionTimer >= 2;

    private static bool IsUnderIce(Role foe) =>
        foe.mEntity != null
            && foe.foeControl!.foeData!.bufferList.Exists(buff => buff.bufferData?.Type == (int)BufferEnum.BufferType.Invincibility);

    private static bool IsForAttack(Node weather) => weather.Name.Contains("sun") || weather.Name.Contains("thunder");

    private static bool IsHurt(Role own) => LifeShare(own) < Worn;

    // The only buff that the player gives to foes with a command is that of Break.
    private static bool IsWeakened(Role foe) =>
        foe.foeControl!.foeData!.bufferList.Exists(buff => buff.bufferID / 100 == Own.mEntity!.GetAttrValue("PLAYER_ATTR_CONFIG_ID"));
}
