namespace Lantern.Game.Battle.Units;

/// <summary>The record of a stage unit: its row, its live attributes, its skills with their draw weights, and its buffs.</summary>
public partial class FoeData : NodeData, IDisposable
{
    private const int AnyType = -1;

    public FoeDBNode? basic_FoeData;
    public FoeAttributeData attribute_FoeData = new();

    /// <summary>The first is the unit's normal attack.</summary>
    public readonly List<SkillData> skillList = [];

    public int totalWeight;

    public void SetBasicFoe(FoeDBNode row) => basic_FoeData = row;

    public void SetAttributeFoe(FoeAttribueDBNode row)
    {
        attribute_FoeData = new FoeAttributeData();
        attribute_FoeData.InitFoeAttributeDBNode(row.Clone(), row.Hp);
    }

    public FoeAttributeData GetAttribute() => attribute_FoeData;

    /// <summary>Appends the skills of a text such as "101|30,102|70": id and draw weight.</summary>
    public void InitSkillList(string? skills)
    {
        if (skills == null) return;
        totalWeight = 0;
        foreach (var entry in skills.Trim().Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var numbers = Array.ConvertAll(entry.Split('|'), int.Parse);
            AddSkill(numbers[0], totalWeight, totalWeight += numbers.Length == 2 ? numbers[1] : 0);
        }
    }

    /// <summary>Appends a skill that is found by its id and never drawn.</summary>
    public void TreeAddSkill(int skillID) => AddSkill(skillID, 0, 0);

    private void AddSkill(int skillID, int minWeight, int maxWeight)
    {
        var skill = new SkillData();
        skill.InitSkillDataBySkillID(skillID, minWeight, maxWeight);
        skillList.Add(skill);
    }

    public SkillData? getSkill(int skillID) => skillList.Find(skill => skill.skillDBNode?.Id == skillID);

    public SkillData? GetNormalAttack() => skillList.FirstOrDefault();

    /// <summary>A draw by weight; about one in (total weight + 1) draws finds nothing.</summary>
    public SkillData? RandomSkill(int skillType) => Draw(skillType, _ => true);

    public SkillData? RandomAttackOrPfAttackSkill(int skillType) => Draw(skillType,
        type => skillType != AnyType || type is not (SkillEnum.SkillType.PassiveSkill or SkillEnum.SkillType.DefendSkill));

    private SkillData? Draw(int skillType, Func<SkillEnum.SkillType, bool> takesPart)
    {
        var skills = skillList.FindAll(skill => skill.skillDBNode is { } row && (skillType == AnyType || row.SkillType == skillType));
        var roll = (int)(Chance.Float() * (skills.Sum(skill => skill.maxWeight - skill.minWeight) + 1));
        foreach (var skill in skills.Where(skill => takesPart((SkillEnum.SkillType)skill.skillDBNode!.SkillType)))
        {
            roll -= skill.maxWeight - skill.minWeight;
            if (roll < 0) return skill;
        }
        return null;
    }

    public void Execute() => executePassiveSkill();

    /// <summary>The effects of passive skills stay for the unit's life, without a buff that could end.</summary>
    public void executePassiveSkill()
    {
        foreach (var row in skillList.SelectMany(skill => skill.GetPassiveSkillBuffer() ?? []).SelectMany(buff => buff.effectList))
            new EffectData(row) { attribute_FoeData = attribute_FoeData }.AddEffect();
    }

    public void Dispose()
    {
        foeControl = null;
        skillList.ForEach(skill => skill.Dispose());
        skillList.Clear();
        bufferList.ForEach(buff => buff.Dispose());
        bufferList.Clear();
        attribute_FoeData.Dispose();
    }
}
