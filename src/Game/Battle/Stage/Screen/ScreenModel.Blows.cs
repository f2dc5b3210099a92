namespace Lantern.Game.Battle.Stage;

// What the server says of blows and weather in a relayed fight.
public partial class ScreenModel
{
    /// <summary>The property whose change sends a weather off the stage.</summary>
    private const string WeatherGoesEvent = "NPC_TYPE";

    /// <summary>For each unit struck, whether the blow was parried or critical, until the life that it has cost arrives.</summary>
    private readonly Dictionary<Role, Luck> _blows = [];

    /// <summary>One blow has landed: [striker, skill, struck, luck, damage]. The life that it has cost follows.</summary>
    public void OnBlow(object? payload)
    {
        if (payload is not (List<object> and [var striker, var skillId, var struck, var number, ..])) return;
        if (Sides.mGetRoleById(CommonTool.ToInt64(struck)) is not { } target || target.isDead()) return;
        var (attacker, luck) = (Sides.mGetRoleById(CommonTool.ToInt64(striker)), (Luck)CommonTool.ToInt32(number));
        if (luck == Luck.Dodged) Combat.ShowNumber(target, 0, PlayTipsDamageType.none, PlayTipsType.miss);
        else _blows[target] = luck;
        RoleDamege.Notify(attacker?.Node, target.Node, attacker?.getMySkillBase(CommonTool.ToInt32(skillId)), target, luck);
    }

    public void OnWeatherGoes(object? payload)
    {
        if (payload is NpcEntity { mRole: { } weather } npc && npc.GetAttrValue(WeatherGoesEvent) == 0)
            ChangeWeather.StartThread(weather.Node, ChangeWeather.LeaveThread, ChangeWeather.OwnWait, isAirWalk: false);
    }

    /// <summary>The server sends only the new life. Whether the blow was defended or broke a defence is worked out here.</summary>
    private void ShowChange(Role role, float change)
    {
        if (change > 0)
        {
            Combat.ShowNumber(role, change, PlayTipsDamageType.recover);
            return;
        }
        _blows.Remove(role, out var luck);
        var meeting = role.enemyAttacker is { } attacker && attacker.Alive() ? RoleDamege.getInstance.getRoleHurt(attacker, role) : 0;
        var special = meeting switch { 1 => PlayTipsType.parry, 3 => PlayTipsType.Break, _ => RoleDamege.SpecialType(luck) };
        Combat.ShowNumber(role, -change, PlayTipsDamageType.phyDamage, special);
    }
}
