namespace Lantern.Game.Battle.Units;

/// <summary>Measures along the lane, the stage's x axis.</summary>
public static class Lane
{
    /// <summary>How much of the lane the screen shows.</summary>
    public static float ScreenWidth => ScreenElements.getInstance?.getNowScreenWidthINRoleSpace ?? 0;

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
