namespace Lantern.Game.Rhythm;

/// <summary>
/// Says when to tap. Notes run from both sides to meet on the beat, bright for the player's beats and grey for the army's;
/// a caption says whose turn it is, or that this one is for a rest.
/// </summary>
public class BeatLane : Component
{
    private const int LongestWait = 4;

    /// <summary>In pairs, the right one first.</summary>
    [Bound] public List<Picture> notes = [];

    [Bound] public Picture meeting = null!;
    [Bound] public Node yourTurn = null!, armysTurn = null!, rest = null!;
    [Bound] public Label wait = null!;

    /// <summary>The distance that a note moves in one beat.</summary>
    public float step = 70;

    protected override void OnFrame()
    {
        var (phase, playing) = (Beat.Phase, Beat.IsPlaying && !BattleUIView.isDazhao);
        for (var i = 0; i < notes.Count; i++)
        {
            var ahead = i / 2 + 1 - phase;
            var note = notes[i];
            note.Node.Position = new Vector3((i % 2 == 0 ? step : -step) * ahead, 0, 0);
            note.Gray = !Beat.IsPlayers(ahead);
            note.Alpha = playing ? Math.Min(1, (notes.Count / 2 - ahead) * 4) * (note.Gray ? 0.35f : 1) : 0;
        }

        var beats = 0;
        while (beats < LongestWait && !Beat.IsPlayers(beats - phase)) beats++;
        meeting.Alpha = playing && beats == 0 ? 1 - KesuFlicker.Faded(phase) : 0;
        var isPlayersTurn = playing && (beats == 0 || (beats == 1 && phase > 0.5f));
        rest.Shown = isPlayersTurn && Prompter.AsksForRest;
        yourTurn.Shown = isPlayersTurn && !rest.Shown;
        armysTurn.Shown = playing && !isPlayersTurn;
        wait.Text = beats switch { 1 => "1", 2 => "2", 3 => "3", _ => "4" };
    }
}
