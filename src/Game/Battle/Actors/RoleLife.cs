namespace Lantern.Game.Battle.Actors;

/// <summary>An actor's remaining life, and which of several actors needs help or is the weakest.</summary>
internal static class RoleLife
{
    /// <summary>The share of life below which a drummer is helped before all others.</summary>
    private const float Danger = 0.4f;

    public static bool FacesRight(this Role role) => role.Vo.dir == 0;

    public static bool IsClientDead(this Role? role) => role?.mEntity?.isClientDead() == true;

    /// <summary>The actor's remaining life and its full life: its unit's or, in a relayed fight, the server's.</summary>
    public static (float Left, float Whole) Life(this Role role) =>
        !GameData.IsRelayed && role.foeControl?.foeData?.attribute_FoeData is { foeAttribute: { } row } life
            ? (row.Hp, life.maxLife)
            : (role.Vo.currentHp, role.Vo.maxHp);

    /// <summary>Who needs help most: a drummer in danger, whose fall loses the battle, else the friend with the least life left.</summary>
    public static Role? MostHurt(this IEnumerable<Role> friends) =>
        friends.MinBy(friend => friend.ShareOfLife() - (friend.IsPlayerUnit && friend.ShareOfLife() < Danger ? 1 : 0));

    public static Role? Weakest(this IEnumerable<Role> foes) => foes.MinBy(foe => foe.Life().Left);

    private static float ShareOfLife(this Role role) => role.Life() is { Whole: > 0 } life ? life.Left / life.Whole : 0;
}
