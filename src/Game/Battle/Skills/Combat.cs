namespace Lantern.Game.Battle.Skills;

/// <summary>The questions about the running battle that casts, hits and buffs all ask.</summary>
internal static class Combat
{
    /// <summary>The share of life below which a drummer is helped before all others.</summary>
    private const float Danger = 0.4f;

    /// <summary>The server decides hits and buffs; otherwise this client computes them.</summary>
    public static bool IsRelayed => GameData.IsRelayed;

    public static Scene? Scene => SceneManager.curScene;

    public static Fight? Fight => FightManager.getInstance.getFight(LevelSelectModelVo.Instance.getCurrentLevelId(false));

    /// <summary>The unit controller of an actor that stands on a simulated stage.</summary>
    public static FoeControl? Unit(this Role? role) => role?.MyScriptsCollection?.myFoeControl;

    /// <summary>The live attribute row of a unit.</summary>
    public static FoeAttribueDBNode? Row(this FoeControl? unit) => unit?.foeData?.attribute_FoeData?.foeAttribute;

    /// <summary>This client speaks for the actor: it reports its casts and the receivers of its buffs.</summary>
    public static bool IsOwnOrRobot(this Role role) => role.IsOwnSide || role.mEntity is { isRobot: true };

    public static bool FacesRight(this Role role) => role.Vo.dir == 0;

    public static bool IsClientDead(this Role? role) => role?.mEntity?.isClientDead() == true;

    /// <summary>What is left of the actor's life, and the whole of it: its unit's, or the server's where the server counts.</summary>
    public static (float Left, float Whole) Life(this Role role) =>
        !IsRelayed && role.foeControl?.foeData?.attribute_FoeData is { foeAttribute: { } row } life
            ? (row.Hp, life.maxLife)
            : (role.Vo.currentHp, role.Vo.maxHp);

    /// <summary>Who needs help most: a drummer in danger, whose fall loses the battle, else whoever has lost the largest share.</summary>
    public static Role? MostHurt(this IEnumerable<Role> friends) =>
        friends.MinBy(friend => friend.ShareOfLife() - (friend.IsPlayerUnit && friend.ShareOfLife() < Danger ? 1 : 0));

    public static Role? Weakest(this IEnumerable<Role> foes) => foes.MinBy(foe => foe.Life().Left);

    private static float ShareOfLife(this Role role) => role.Life() is { Whole: > 0 } life ? life.Left / life.Whole : 0;

    /// <summary>The speed of the actor's motions and effects.</summary>
    public static float Pace(this Role role) => role.timeScale * role.attackTimeScale;

    /// <summary>The level that by-level values grow with: the server's in a relayed fight, else that of the unit's row.</summary>
    public static int? Level(this Role? role) => IsRelayed ? role?.mEntity?.getLevel() : role.Unit().Row()?.Level;

    public static void ShowNumber(Role? over, float value, PlayTipsDamageType type, PlayTipsType special = PlayTipsType.none)
    {
        if (over.Alive()) UIBloodNumPlayControl.Instance?.play(false, (int)type, value, (int)special, over);
    }

    public static void ShakeScreen(MySkillBase skill) => DispatchMethod.dispatchEvent(SkillsEvents.SCREEN_SHAKE, skill.mScreenShakeParam);

    /// <summary>Sends a request whose values go out as they are, without the player's id in front.</summary>
    public static void Request(string name, params List<object> values) =>
        DispatchMethod.dispatchEvent(name, new MyEventParam(values, "8"), true);
}
