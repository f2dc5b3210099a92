namespace Lantern.Game.Battle.Units;

/// <summary>Measures along the lane, the stage's x axis.</summary>
public static class Lane
{
    private const float FaceToFace = 260;

    /// <summary>How much of the lane the screen shows.</summary>
    public static float ScreenWidth => ScreenElements.getInstance?.getNowScreenWidthINRoleSpace ?? 0;

    /// <summary>How far the army may march before it stands face to face with a foe.</summary>
    public static float RoomBeforeFoes()
    {
        var sides = RoleProbe.Instance;
        var front = Standing(sides.mTeam1).DefaultIfEmpty().Max();
        return Math.Max(Standing(sides.mTeam2).Append(float.MaxValue).Min() - front - FaceToFace, 0);

        static IEnumerable<float> Standing(List<Role> side) => side.Where(unit => unit.Alive() && !unit.isDead()).Select(unit => unit.X);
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
