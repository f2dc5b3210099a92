namespace Lantern.Game.Battle.Units;

/// <summary>On a road where the army may march: says so when it strikes and nobody is there.</summary>
public class NothingInReach : Component
{
    /// <summary>How long the strip over the stage keeps saying it, in seconds.</summary>
    public float lasts = 6;

    [Bound] public Node says = null!;

    /// <summary>A march leads nowhere when a shut wall is so near.</summary>
    private const float WorthAMarch = 700;

    private float _until;

    protected override void OnFrame()
    {
        if (RoleProbe.Instance.mTeam1.Exists(unit => unit.IsOutOfReach)) _until = Now.Game + lasts;
        says.Shown = Now.Game < _until && GameData.pianoController?.theSameAction != CommondActionType.Move && AirWallObj.RoomAhead() > WorthAMarch;
    }
}
