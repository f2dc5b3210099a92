namespace Lantern.Game.Legacy.Drum;

/// <summary>The stage of the lesson on the drums: the army, the camera that goes with it, and the guide who fetches the others.</summary>
public class GUIScreenController : Pool
{
    [Bound] public GUIElvesAI GUIElves = null!;
    [Bound] public GUIBaseAI cameraAI = null!;

    /// <summary>Those who have joined; the first is the flag.</summary>
    [Bound] public List<GUIPlayerAI> players = [];

    [Bound] public List<ZChangeState> beatMarks = [];

    private readonly DrumBeat _beat = new();

    public static GUIScreenController? getInstance => DrumBox.Find<GUIScreenController>();

    /// <summary>The army does it, and the camera keeps up.</summary>
    public void playState(PlayerState state)
    {
        cameraAI.playState(state);
        players.ForEach(player => player.playState(state));
    }

    /// <summary>The guide flies to somebody, while the army follows, and brings him along.</summary>
    public void findPlayer(string unit, Action found)
    {
        var player = Node.Search(unit)!.Get<GUIPlayerAI>()!;
        playState(PlayerState.MoveToRight);
        GUIElves.mToTargetMove(() => player.Node.WorldPosition.X, () =>
        {
            playState(PlayerState.Normal);
            player.mToTargetMove(() => players[0].Node.WorldPosition.X, () => players.Add(player));
            found();
        });
    }

    protected override void OnMade()
    {
        Listen(DrumEvents.GUI_DYCOMMAND_RIGHT, state =>
        {
            ZSound.Effect("horn");
            playState((PlayerState)state!);
        });
        Listen(DrumEvents.GUI_DYCOMMAND_ERROR, _ =>
        {
            ZSound.Effect("Error");
            playState(PlayerState.Error);
            DispatchMethod.dispatchEvent(RhythmEvents.PIANO_INPUT_KEY_ERROR);
        });
    }

    protected override void OnFirst() => DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_MOVE_ADD);

    protected override void OnFrame()
    {
        if (!_beat.HasCome()) return;
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_LINE_MODEL_ADD_BALL);
        beatMarks.ForEach(mark => mark.Show());
    }
}
