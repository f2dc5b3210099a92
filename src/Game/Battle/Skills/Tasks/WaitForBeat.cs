namespace Lantern.Game.Battle.Skills;

/// <summary>Waits until the next beat of a running fight is near enough for its sounds, so that these are in time with the music.</summary>
public class WaitForBeat : MyAction
{
    /// <summary>Only a beat on which the player's drums are open counts.</summary>
    public bool playersTurn;

    private int _beat;

    private static int Coming => (int)(Beat.Count + Beat.SoundLead / PianoInputController.intervalTime);

    public override void OnStart() => _beat = Coming;

    public override Status OnTick()
    {
        var before = _beat;
        _beat = Coming;
        return _beat != before && Beat.IsPlaying && (!playersTurn || Beat.IsPlayers(0)) ? Status.Success : Status.Running;
    }
}
