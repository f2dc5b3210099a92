namespace Lantern.Game.Features.Home;

/// <summary>The companion's state, as the server last reported it.</summary>
[Lasts(One.Login)]
public class CompanionVo : Singleton<CompanionVo>
{
    /// <summary>The value of a full meter. Nutrition may exceed it; mood and manners also go down to its negative.</summary>
    public const float Full = 100;

    /// <summary>The companion's unit id in requests: it lives in its home and has no unit on the map.</summary>
    public const long UnitId = 0;

    private const int Hungry = 20;

    private Reply? _values;

    public bool IsKnown => _values != null;
    public string? State => _values?["state"];
    public bool IsAsleep => State == "sleepState";
    public bool IsSick => this["sick"] == 1;
    public bool IsDirty => this["dirty"] > 0;
    public bool IsHungry => IsKnown && this["ROLE_CALORIES"] < Hungry;
    public bool HasParcel => this["parcel"] == 1;

    /// <summary>The skills of the learnt spells, each with the server time of its last cast.</summary>
    public IEnumerable<(int Skill, long CastAt)> getActiveSkillList() =>
        (_values?.Table("spells").Rows ?? []).Select(spell => (spell.Int("id"), spell.Long("time")));

    /// <summary>A value by the name of its property, such as "ROLE_MP".</summary>
    public int this[string property] => _values?.Int(property) ?? 0;

    public bool IsColoured(string prop) => _values?["coloured"].Split('|').Contains(prop) ?? false;

    public void Read(Reply values)
    {
        if (values.IsEmpty) return;
        var (droppings, wasIn) = (this["dirty"], (State, IsSick));
        _values = values;
        if (wasIn != (State, IsSick))
            DispatchMethod.dispatchEvent(WorldEvents.CC_Hero_State_ChangeInfo, new List<string> { State!, IsSick ? "1" : "-1" });

        // Lessons wait for these. They are raised each time, as a lesson may begin after the cure or the first spell.
        if (!IsSick) DispatchMethod.dispatchEvent(HomeEvents.CC_Hero_IsWell);
        if (getActiveSkillList().Any()) DispatchMethod.dispatchEvent(HomeEvents.CC_Hero_KnowsSpell);

        if (this["dirty"] < droppings) DispatchMethod.dispatchEvent(HomeEvents.C_Hero_Shit, this["dirty"] - 1.0);
        for (double dropping = droppings; dropping < this["dirty"]; dropping++)
            DispatchMethod.dispatchEvent(HomeEvents.C_Hero_Shit, dropping);
        DispatchMethod.dispatchEvent(HomeEvents.CC_Hero_State);
    }
}
