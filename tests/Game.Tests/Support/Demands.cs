using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

/// <summary>
/// Reads in each frame of a fight which commands the player is asked for: by a sign, by somebody's speech, and by the strip over the stage.
/// It keeps the moments at which no single command would answer all of them.
/// </summary>
public sealed class Demands
{
    private const int LookEvery = 6;
    private const string Warning = "!";
    private const float BarSeconds = 2, Seen = 0.5f;

    private static readonly Dictionary<string, string> Words = new(Drummer.Words)
    {
        ["别敲"] = Advice.Rest, ["天气"] = Pad.Weather, ["点我"] = Pad.Weather, ["行军"] = Pad.March, ["必杀"] = Pad.Ultimate,
    };

    private int _frame;
    private int _looks;
    private bool _wasWarned;

    /// <summary>How many great blows were announced.</summary>
    public int Warnings { get; private set; }

    /// <summary>How long each two asked for different commands, in bars, and how often they began to.</summary>
    public Dictionary<string, (int Times, float Bars)> Pairs { get; } = [];

    public int Moments => Pairs.Values.Sum(pair => pair.Times);

    public float Bars => Pairs.Values.Sum(pair => pair.Bars);

    public void Look()
    {
        if (_frame++ % LookEvery != 0 || !Beat.IsPlaying || FightManager.Current is not { isFighting: true } || Now.Scale == 0) return;
        var asked = Asked().ToList();
        var isWarned = asked.Exists(one => one.By == Warning);
        Warnings += isWarned && !_wasWarned ? 1 : 0;
        _wasWarned = isWarned;
        var pair = asked.SelectMany((one, place) => asked.Skip(place + 1).Where(other => !other.Wants.Overlaps(one.Wants))
            .Select(other => $"{one.By} | {other.By}")).FirstOrDefault() ?? "";
        _looks = pair == "" ? 0 : _looks + 1;
        // What fades at once is not read.
        if (_looks < 2) return;
        var (times, bars) = Pairs.GetValueOrDefault(pair);
        Pairs[pair] = (times + (_looks == 2 ? 1 : 0), bars + LookEvery / 60f / BarSeconds);
    }

    public override string ToString() => $"{Moments} times, {Bars:0.0} bars"
        + string.Concat(Pairs.OrderByDescending(pair => pair.Value.Bars)
            .Select(pair => $"; {pair.Value.Times} x {pair.Value.Bars:0.0} {pair.Key}"));

    private static IEnumerable<(string By, HashSet<string> Wants)> Asked()
    {
        if (Drummer.IsWarned) yield return (Warning, [Pad.Dodge]);
        if (Prompter.AsksForRest) yield return ("rest", [Advice.Rest]);
        foreach (var label in Engine.Stage.Current.Root.Below<Label>())
        {
            if (label.Text.Length < 3 || IsControl(label.Node)) continue;
            var wants = Words.Where(word => label.Text.Contains(word.Key)).Select(word => word.Value).ToHashSet();
            if (wants.Count > 0 && IsSeen(label.Node)) yield return (label.Text.Replace('\n', ' '), wants);
        }
    }

    // The pads, cards and pages of the HUD always name their commands. Only its strip asks for one.
    private static bool IsControl(Node node) =>
        node.Above<KnackSign>() != null || (node.Above<BattleUIView>() != null && node.Above<StageNotes>() == null);

    private static bool IsSeen(Node node)
    {
        for (var (one, alpha) = (node, 1f); ; one = one.Parent)
        {
            if (one == null) return true;
            if ((alpha *= one.Alpha) < Seen) return false;
        }
    }
}
