namespace Lantern.Game.Rhythm;

// The metronome: a marker that slides towards the track's beginning, one step in each beat, and a holder that flashes at good taps.
public partial class KesuFlicker
{
    public const int metronomeCount = 6;

    /// <summary>The track's length, taken from the first holder.</summary>
    [Lasts(One.Fight)] public static float metronomeLen;

    public bool isMetronome;

    /// <summary>The two ends of the track. The holder knows both, the marker only the beginning.</summary>
    public Node? beginObj, endObj;

    /// <summary>What the marker's child "label" spells after a command, one part for each place on the track.</summary>
    public string testStr = "不|用|点|击";

    /// <summary>Steps from the track's beginning.</summary>
    private int metronomeIdx = metronomeCount;
    private int lastLoop;
    private float lastTime;

    private void MeasureTrack()
    {
        if (beginObj != null && endObj != null && metronomeLen == 0) metronomeLen = Math.Abs(endObj.Position.X - beginObj.Position.X);
    }

    private void MoveMarker()
    {
        if (endObj != null || beginObj == null) return;
        var beat = (int)MathF.Floor(Beat.Count);

        // The music has begun anew: that is a further beat only if the last step was not just taken.
        if (beat < lastLoop) lastLoop = Now.Game - lastTime <= 0.6f * PianoInputController.intervalTime ? beat : beat - 1;
        if (lastLoop < beat)
        {
            (lastLoop, lastTime) = (beat, Now.Game);
            if (--metronomeIdx < 1) EndRun();
        }
        var step = metronomeLen / (metronomeCount - 1);
        Node.Position = Node.Position with { X = beginObj.Position.X + step * (metronomeIdx - Beat.Phase) };
    }

    private void EndRun()
    {
        metronomeIdx = metronomeCount - 1;
        _widget?.Enabled = true;
        foreach (var child in new[] { "lock", "label", "lianji" }) Node.Find(child)?.Shown = false;
    }

    private void OnCommand(object? result)
    {
        if (!isMetronome || endObj != null || result is (int)BattleCommondGroupResult.BAD) return;
        MoveMarker();
        if (testStr.Split('|').ElementAtOrDefault(metronomeIdx - (Beat.Phase > 0.5f ? 2 : 1)) is not { } part) return;
        _widget?.Enabled = false;
        Replay("lock");
        Replay("label")?.Get<Label>()?.Text = part;
    }

    private Node? Replay(string child)
    {
        var node = Node.Find(child);
        node?.Shown = false;
        node?.Shown = true;
        return node;
    }
}
