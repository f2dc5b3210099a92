namespace Lantern.Game.Battle.Skills;

/// <summary>What casts, hits and buffs all need to know about the running battle.</summary>
internal static class Combat
{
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

    /// <summary>The speed of the actor's motions and effects.</summary>
    public static float Pace(this Role role) => role.timeScale * role.attackTimeScale;

    /// <summary>The level that by-level values grow with: the server's in a relayed fight, else that of the unit's row.</summary>
    public static int? Level(this Role? role) => IsRelayed ? role?.mEntity?.getLevel() : role.Unit().Row()?.Level;

    public static void ShowNumber(Role? over, float value, PlayTipsDamageType type, PlayTipsType special = PlayTipsType.none)
    {
        if (over.Alive()) UIBloodNumPlayControl.Instance?.play(false, (int)type, value, (int)special, over);
    }

    /// <summary>Shows a healed amount over an actor, unless the healed unit is one that cannot be hurt.</summary>
    public static void ShowHealing(Role? healed, float amount, Role? over)
    {
        if (!Scene.isInvalidEntity(healed?.mEntity)) ShowNumber(over, amount, PlayTipsDamageType.recover);
    }

    public static void ShakeScreen(MySkillBase skill) => DispatchMethod.dispatchEvent(SkillsEvents.SCREEN_SHAKE, skill.mScreenShakeParam);

    /// <summary>Sends a request whose values go out as they are, without the player's id in front.</summary>
    public static void Request(string name, params List<object> values) =>
        DispatchMethod.dispatchEvent(name, new MyEventParam(values, "8"), true);
}
