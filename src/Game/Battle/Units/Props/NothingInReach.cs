namespace Lantern.Game.Battle.Units;

/// <summary>
/// On a road where the army may march: shows a hint when the army attacks and no foe is in reach, or stands about where nobody is.
/// </summary>
public class NothingInReach : Component
{
    /// <summary>Seconds for which the hint stays in the strip over the stage.</summary>
    public float lasts = 6;

    [Bound] public Node says = null!;

    /// <summary>No hint to march shows when the army is fenced in, and the wall is nearer than this.</summary>
    private const float WorthAMarch = 700;

    private float _until, _busyAt;

    protected override void OnFrame()
    {
        var marches = GameData.pianoController is { theSameAction: CommondActionType.Move } drums
            && Now.Game < drums.theSameActionTime + lasts;
        var isBusy = marches || Combat.Fight is not { isFighting: true }
            || RoleProbe.Instance.mTeam2.Exists(static foe => foe.Unit() is { IsInPlay: true });
        if (isBusy) (_busyAt, _until) = (Now.Game, 0);
        else if (Now.Game > _busyAt + lasts || RoleProbe.Instance.mTeam1.Exists(static unit => unit.IsOutOfReach))
            _until = Now.Game + lasts;
        if (!isBusy) Combat.Fight!.secondsAlone += Now.GameStep;
        says.Shown = Now.Game < _until && AirWallObj.RoomAhead() > (AirWallObj.IsArmyFencedIn ? WorthAMarch : 0);
    }
}
