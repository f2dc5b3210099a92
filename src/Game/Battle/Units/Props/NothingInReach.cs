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
        if (marches || Combat.Fight is not { isFighting: true }
            || RoleProbe.Instance.mTeam2.Exists(static foe => foe.Unit() is { IsInPlay: true })) _busyAt = Now.Game;
        if (Now.Game > _busyAt + lasts || RoleProbe.Instance.mTeam1.Exists(static unit => unit.IsOutOfReach)) _until = Now.Game + lasts;
        says.Shown = Now.Game < _until && !marches && AirWallObj.RoomAhead() > (AirWallObj.IsArmyFencedIn ? WorthAMarch : 0);
    }
}
