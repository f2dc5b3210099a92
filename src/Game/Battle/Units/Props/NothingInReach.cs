namespace Lantern.Game.Battle.Units;

/// <summary>On a road where the army may march: shows a hint when the army attacks and no foe is in reach.</summary>
public class NothingInReach : Component
{
    /// <summary>Seconds for which the hint stays in the strip over the stage.</summary>
    public float lasts = 6;

    [Bound] public Node says = null!;

    /// <summary>No hint to march shows when a closed wall is nearer than this.</summary>
    private const float WorthAMarch = 700;

    private float _until;

    protected override void OnFrame()
    {
        if (RoleProbe.Instance.mTeam1.Exists(unit => unit.IsOutOfReach)) _until = Now.Game + lasts;
        says.Shown = Now.Game < _until && GameData.pianoController?.theSameAction != CommondActionType.Move
            && AirWallObj.RoomAhead() > WorthAMarch;
    }
}
