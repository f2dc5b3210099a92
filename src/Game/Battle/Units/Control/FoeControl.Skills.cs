namespace Lantern.Game.Battle.Units;

// The unit's skill objects: loaded one a frame, looked up by id or kind.
public partial class FoeControl
{
    private const int AnySkill = -1;

    public readonly OrderedDictionary<int, SkillObject> skillPrefabDic = [];

    /// <summary>The skill of the present or the last attack.</summary>
    public SkillData? currentSkill;

    private Queue<SkillData>? _skillsToLoad;

    private MySkillBase? CurrentSkillObject => currentSkill?.skillDBNode is { } row ? mGetSkillById(row.Id) : null;

    public void initSkillPrefab(List<SkillData> skillList) => _skillsToLoad = new Queue<SkillData>(skillList);

    public virtual int mGetSkillCount(int skillType) => SkillIds(skillType).Count();

    /// <summary>The skill at that index among those of the kind; else the first of all, unless <paramref name="only"/>.</summary>
    public virtual MySkillBase? mGetSkill(int skillType, int index, bool only) =>
        SkillIds(skillType).Skip(index).Select(getMySkillBase).FirstOrDefault() ?? (only ? null : mGetDefaultSkill());

    public MySkillBase? mGetDefaultSkill() => skillPrefabDic.Keys.Select(getMySkillBase).FirstOrDefault();

    public MySkillBase? mGetSkillById(int id) => skillPrefabDic.GetValueOrDefault(id)?.mSkillBase;

    /// <summary>The skill, made ready to be cast by the unit's actor.</summary>
    public MySkillBase? getMySkillBase(int skillID)
    {
        if (mGetSkillById(skillID) is not { } skill) return null;
        skill.mRole ??= role ?? Node.Get<Role>();
        skill.control ??= this;
        return skill;
    }

    /// <summary>The unit's object of that skill, made when it has none yet.</summary>
    public MySkillBase? LoadSkill(SkillData data)
    {
        if (data.skillDBNode is not { skillPrefab.Length: > 0 } row) return null;
        if (skillPrefabDic.TryGetValue(row.Id, out var loaded)) return loaded.mSkillBase;
        if (ResourcesManager.Load(row.skillPrefab) is not { } node) return null;

        node.Name = $"{row.skillPrefab}_{Node.Name}_{row.Id}";
        var skill = node.Get<MySkillBase>();
        skill?.EnterStage();
        skillPrefabDic[row.Id] = new SkillObject(node, skill);
        skill?.InitSkillData(data);
        skill?.pve_InitPart();
        skill?.LoadBuffRes(row);
        return skill;
    }

    /// <summary>Lets a skill give its buffs to friends and enemies without being cast.</summary>
    public static void HandOutBuffs(MySkillBase? skill)
    {
        skill?.sendFriendAddBuffTargets(false, false, false);
        skill?.sendEnemyAddBuffTargets(0, true);
    }

    public List<MySkillBase> SkillsOfType(SkillEnum.SkillType type) =>
        [.. SkillIds((int)type).Select(getMySkillBase).OfType<MySkillBase>()];

    private IEnumerable<int> SkillIds(int skillType) => skillPrefabDic
        .Where(entry => skillType == AnySkill || entry.Value.mSkillBase?.mSkillDBNode?.SkillType == skillType)
        .Select(entry => entry.Key);

    private void LoadSkil()
    {
        if (_skillsToLoad == null) return;
        if (_skillsToLoad.TryDequeue(out var next))
        {
            LoadSkill(next);
            return;
        }
        _skillsToLoad = null;
        foreach (var skill in SkillsOfType(SkillEnum.SkillType.PassiveSkill))
        {
            if (!skill.IsFever && !skill.isSubSkill) HandOutBuffs(skill);
        }
        addAttackType();
    }

    private void DestroySkills()
    {
        foreach (var skill in skillPrefabDic.Values) skill.mGo.Destroy();
        skillPrefabDic.Clear();
    }
}
