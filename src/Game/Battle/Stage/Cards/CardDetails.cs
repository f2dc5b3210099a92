namespace Lantern.Game.Battle.Stage;

public enum DetailType { Player, Monster, SummonBeforeFight, SummonInFight }

/// <summary>The soul weapon that a card stands for.</summary>
public record struct SoulSkillInfo(int soulID, int Type, bool isFulll);

/// <summary>What the detail page of any card shows.</summary>
public class BattleBaseDetail
{
    public DetailType type;
    public int iconID, vocation, lv, race, orgSkillId;
    public string name = "", quality = "";
    public bool isMonster = true;
    public float shields, skillCD;
}

/// <summary>The details of a monster, or of any unit in the fight.</summary>
public class MonsterDetail : BattleBaseDetail
{
    public List<SkillData> skillDataList = [];
    public FoeAttributeData attributeData = new();
    public bool isSoul;
    public SoulSkillInfo? soulSkillInfo;
}

/// <summary>The details of a partner before the fight.</summary>
public class PartnerDetail : BattleBaseDetail
{
    public RoleAttributesDBNode attributeData = new();
    public SkillDBNode skillNode = new();
}

/// <summary>A card's skill and its cooldown.</summary>
public class SkillCheck
{
    public bool isMonster;
    public SkillDBNode? skillData;
    public PartnerLevelUpDBNode? partnerLevelUpDBNode;
    public float skillCD;
}

/// <summary>What a monster's card shows before the fight.</summary>
public class BeforeData
{
    public float Hp;
    public FoeDBNode foeDBNode = new();
    public List<SkillData> SkillIconId = [];
}
