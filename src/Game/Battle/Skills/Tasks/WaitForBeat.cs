namespace Lantern.Game.Battle.Skills;

/// <summary>Waits for the next beat of a running fight, so that what follows is in time with the music.</summary>
public class WaitForBeat : MyAction
{
    /// <summary>Only a beat on which the player's drums are open counts.</summary>
    public bool playersTurn;

    private int _beat;

    public override void OnStart() => _beat = (int)Beat.Count;

    public override Status OnTick()
    {
        var before = _beat;
        _beat = (int)Beat.Count;
        return _beat != before && Beat.IsPlaying && (!playersTurn || Beat.IsPlayers(0)) ? Status.Success : Status.Running;
    }
}
