namespace Lantern.Game.Battle.Units;

/// <summary>Measures along the lane, the stage's x axis.</summary>
public static class Lane
{
    private const float FaceToFace = 160;

    /// <summary>How much of the lane the screen shows.</summary>
    public static float ScreenWidth => ScreenElements.getInstance?.getNowScreenWidthINRoleSpace ?? 0;

    /// <summary>How far the army may march before it stands face to face with a foe.</summary>
    public static float RoomBeforeFoes()
    {
        var sides = RoleProbe.Instance;
        var front = (sides.ccLeader?.X ?? 0) + sides.ArmyAhead;
        var foes = sides.mTeam2.Where(foe => foe.Alive() && !foe.isDead());
        return Math.Max(foes.Select(PlaceOf).Append(float.MaxValue).Min() - front - FaceToFace, 0);

        // A foe that is still walking in counts where its post is.
        static float PlaceOf(Role foe) => foe.Node.Get<Tree>()?.Var<float>("Post")?.Value ?? foe.X;
    }

    /// <summary>How far either army of a relayed fight may march before the two stand face to face.</summary>
    public static float RoomBetweenArmies()
    {
        var (own, others) = (Fighting(RoleProbe.Instance.mTeam1), Fighting(RoleProbe.Instance.mTeam2));

        // A fallen army gets up where it stood at first. Until then there is nothing to march at but a tower.
        if (own.Count == 0 || others.Count == 0)
            return RoleProbe.Instance.HasTowers ? float.MaxValue : 0;

        var (front, rivals) = (own.Max(PlaceOf), others.Min(PlaceOf));

        // Another player's army may set out at the same moment, so each has the way to the middle.
        if (RoleProbe.Instance.IsAgainstPerson)
            rivals = Math.Min(rivals, (own.Max(HomeOf) + others.Min(HomeOf) + FaceToFace) / 2);
        return Math.Max(rivals - front - FaceToFace, 0);

        static List<Role> Fighting(List<Role> side) => side.FindAll(unit => unit.Alive() && !unit.isDead() && !unit.IsPlayerUnit);

        // A unit that is dodging counts where its dodge began, because it returns there.
        static float PlaceOf(Role unit) => unit.mRoleBaseAI is { IsDodging: true } ai ? ai.dodgePoint.X : unit.X;

        static float HomeOf(Role unit) => unit.Vo.posVec.X;
    }

    /// <summary>One step from a place to another, never past it.</summary>
    public static float Toward(float from, float to, float step) => Math.Clamp(to, from - step, from + step);

    public static float Between(Node one, Node other) => Math.Abs(one.Position.X - other.Position.X);

    /// <summary>Moves a unit's node while its puppet stays where it is seen; false when it has no puppet.</summary>
    public static bool ShiftUnderPuppet(Node unit, Vector3 way)
    {
        if (unit.Find("child") is not { } puppet) return false;
        var seenAt = puppet.WorldPosition;
        unit.Position += way;
        puppet.WorldPosition = seenAt;
        RoleProbe.Instance.updateAllRoleBloodPos();
        return true;
    }
}
