namespace Lantern.Game.Legacy.Drum;

/// <summary>The stage of the lesson on the drums: the army, the camera that goes with it, and the guide who fetches the others.</summary>
public class GUIScreenController : Component
{
    [Bound] public GUIElvesAI GUIElves = null!;
    [Bound] public GUICameraAI cameraAI = null!;

    /// <summary>The sky, and the hills before it.</summary>
    public GUIBgAI bg0 = null!, bg1 = null!;

    /// <summary>Those who have joined; the first is the flag.</summary>
    [Bound] public List<GUIPlayerAI> players = [];

    [Bound] public List<ZChangeState> beatMarks = [];
    [Bound] public FightLineShow lineShow = null!;

    private readonly DrumBeat _beat = new();

    /// <summary>The flag, who leads.</summary>
    public Node mPlayer => players[0].Node;

    public static GUIScreenController? getInstance => DrumBox.Find<GUIScreenController>();

    public void mMove() => Tell(static mover => mover.mMove());
    public void mMoveToRight() => Tell(static mover => mover.mMoveToRight());
    public void mError() => Tell(static mover => mover.mError());
    public void mJump() => Tell(static mover => mover.mJump());
    public void mAttack() => Tell(static mover => mover.mAttack());
    public void mDefend() => Tell(static mover => mover.mDefend());
    public void mNormal() => Tell(static mover => mover.mNormal());

    /// <summary>Somebody joins the army.</summary>
    public void findPlayer(GUIPlayerAI unit)
    {
        if (players.Contains(unit)) return;
        unit.setPlayerState(players[0]);
        players.Add(unit);
    }

    protected override void OnMade()
    {
        var land = DrumBox.Find<DrumBackdrop>()!.layers;
        (bg0, bg1) = (Roll(land[0]), Roll(land[1]));
    }

    protected override void OnFirst()
    {
        DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_MOVE_ADD);
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_PAUSE_MODEL_ADD);
    }

    protected override void OnFrame()
    {
        if (!_beat.HasCome()) return;
        lineShow.addBall();
        beatMarks.ForEach(mark => mark.Show());
    }

    protected override void OnHidden()
    {
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_RESULT_VIEW_REMVOE);
        DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_EXIT);
    }

    // Makes a layer follow the army's steps instead of the camera's place.
    private static GUIBgAI Roll(Picture layer)
    {
        var byPlace = layer.Node.Get<ZTextureMove>()!;
        byPlace.Enabled = false;
        var mover = layer.Node.Add<GUIBgAI>();
        mover.mSpeed = new Vector2(byPlace.moveXSpeed, 0);
        return mover;
    }

    private void Tell(Action<GUIBaseAI> command)
    {
        command(bg0);
        command(bg1);
        command(cameraAI);
        players.ForEach(command);
    }
}
