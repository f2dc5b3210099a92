using Vocation = Lantern.Game.Config.FoeDBNode.Vocation_Type;

namespace Lantern.Game.BattleUi;

/// <summary>What cards and the detail page show about a unit, before a fight or in it. Made by <see cref="FightCardVo"/>.</summary>
public abstract record BattleBaseDetail(string name, string About, int iconID, int quality, int lv)
{
    public bool CanBeHit { get; init; }

    /// <summary>The template of its puppet.</summary>
    public string Figure { get; init; } = "";

    /// <summary>In a fight, the damage that its shields can still take.</summary>
    public float? shields { get; init; }

    /// <summary>0 while it is not known.</summary>
    public float maxLife { get; init; }
    public FoeAttribueDBNode attributeData { get; init; } = new();

    /// <summary>The skill that its card casts comes first.</summary>
    public List<SkillDBNode> skillDataList { get; init; } = [];

    /// <summary>In a battle, the present cooldown of its card's skill in seconds.</summary>
    public float? skillCD { get; init; }
}

/// <summary>A foe.</summary>
public sealed record MonsterDetail(FoeDBNode foeDB, string name, string About, int quality, int lv)
    : BattleBaseDetail(name, About, foeDB.IconID, quality, lv)
{
    public Vocation vocation => (Vocation)foeDB.VocationType;
}

/// <summary>An own unit: a partner, a soldier or the player.</summary>
public sealed record PartnerDetail(string name, string About, int iconID, int quality, int lv)
    : BattleBaseDetail(name, About, iconID, quality, lv)
{
    public bool IsPlayer { get; init; }

    /// <summary>0 for soldiers, who belong to no people.</summary>
    public int race { get; init; }

    /// <summary>The soul weapon that the player carries; one that a level lends has every star.</summary>
    public SoulSkillInfo? soulSkillInfo { get; init; }

    /// <summary>The player's ordinary weapon, while no soul weapon is awake.</summary>
    public EquipInfo? Weapon { get; init; }
}
