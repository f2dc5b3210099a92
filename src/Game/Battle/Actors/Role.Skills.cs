/*
 * Builds the actor's skill set and lets the rest of the class look skills up, play them, break
 * them off and release them. loadRoleSkill is stepped as a routine: for each id it requests the
 * template, waits a frame and builds the skill into mSkills; at the end _loadFinish publishes the
 * reach and starts buffs and recovery. Queries read mSkills in loading order and find only what is
 * loaded so far. _skillTemplates notes each request, repeats included, so that ReleaseSkills makes
 * as many removals.
 */
using System.Globalization;

namespace Lantern.Game.Battle.Actors;

// The actor's skills: loading, asking and driving them.
public partial class Role
{
    /// <summary>In place of a skill type: skills of every type.</summary>
    public const int AnySkill = -1;

    public MySkillBase? currentUsingSkill;
    public bool isLoadSkillFinish;
    /// <summary>
    /// Smallest and largest reach of the loaded skills; a minimum of 0 means that none has been
    /// measured yet.
    /// </summary>
    public int minAttackDis, maxAttackDis;

    private readonly List<string> _skillTemplates = [];
    private Routine? _skillLoading;

    /// <summary>The loaded skills by id, in the order of loading.</summary>
    public OrderedDictionary<int, MySkillBase> mSkills { get; } = [];

    /// <summary>The variable "IsTimer", which the trees of all the actor's skills share.</summary>
    public Var<int> m_IsTimer { get; } = new();

    /// <summary>Loads the skills of the value object, then gives the buffs that need no cast.</summary>
    public IEnumerator<Rest> loadRoleSkill()
    {
        minAttackDis = maxAttackDis = 0;
        for (var loading = _loadRoleSkill(SkillIds(Vo.skills).Concat(SkillIds(Vo.Feverskills))); loading.MoveNext();)
            yield return loading.Current;
        _loadFinish();
    }

    /// <summary>Loads one skill a frame, sub-skills before their skill.</summary>
    public IEnumerator<Rest> _loadRoleSkill(IEnumerable<int> ids)
    {
        foreach (var id in ids)
        {
            // Skill 10 with sub-skills 11 and 12 is loaded as 11, 12, 10.
            foreach (var each in SkillIds(getSubSkill(id)).Append(id))
            {
                _loadServerSkill(each);
                yield return Rest.Frame;
                _LoadSkill(each, IsSubSkill: each != id, IsFever: false);
            }
        }
    }

    public string getSubSkill(int skillID) => skillID < 0 ? "" : SkillSystem.getInstance.getSkillDBNodeBySkillId(skillID)?.SubSkill ?? "";

    /// <summary>
    /// An id without a row is logged here and records no template; _LoadSkill then passes over it
    /// in silence.
    /// </summary>
    public void _loadServerSkill(int skillID)
    {
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(skillID) is not { } row)
        {
            Complain("服务器和客户端的配置不一致 技能ID是：" + skillID);
            return;
        }
        _skillTemplates.Add(TemplateOf(row));
        LoadManager.getInstance.add(TemplateOf(row));
        LoadManager.getInstance.load(false, null);
    }

    /// <summary>
    /// The first load of an id wins: a later one, as sub-skill or not, leaves the existing skill
    /// and its flags as they are.
    /// </summary>
    public void _LoadSkill(int skillID, bool IsSubSkill, bool IsFever)
    {
        if (mSkills.ContainsKey(skillID) || SkillSystem.getInstance.getSkillDBNodeBySkillId(skillID) is not { } row)
            return;
        if (MakeSkill(TemplateOf(row)) is not { } skill)
            return;
        foreach (var tree in skill.Node.Below<Tree>(hidden: true))
            tree.SetVar("IsTimer", m_IsTimer);
        skill.isSubSkill = IsSubSkill;
        skill.IsFever = IsFever;
        skill.Node.Name += $"_{Node.Name}_{row.Id}";
        skill.EnterStage();
        skill.mRole = this;
        skill.mSkillDBNode = row;
        skill.initPart();
        var reach = skill.getAttackDistance();
        // Reaches of 300, 120 and 500 give minima of 300, 120, 120 and maxima of 300, 300, 500.
        // Without the test for 0 the minimum would stay at 0.
        minAttackDis = minAttackDis == 0 ? reach : Math.Min(minAttackDis, reach);
        maxAttackDis = Math.Max(maxAttackDis, reach);
        mSkills.Add(skillID, skill);
    }

    public void _loadFinish()
    {
        (Vo.minAttackDis, Vo.maxAttackDis) = (minAttackDis, maxAttackDis);
        // Cancelled before it is scheduled again, so that loading twice does not leave two
        // recoveries running; outside a fight it stays cancelled.
        Cancel(recoverHP);
        if (SceneManager.curScene is FightSceneModel)
        {
            _loadBuffs((int)SkillEnum.SkillType.PassiveSkill);
            if (ConfigManager.Instance.getLevelByDBNode(LevelSelectModelVo.Instance.getCurrentLevelId(false))?.triggerMonsterId == Vo.dbId)
                LoadSceneBuffs(SkillEnum.SkillType.fightSceneAddBuff);
            Later(recoverHP, 1, every: 1);
        }
        else if (GameData.CurrentScene == FightType.Main)
        {
            LoadSceneBuffs(SkillEnum.SkillType.mainSceneAddBuff);
        }
        if (mEntity?.GetAttrValue("ROLE_TEAM_CAPTAIN") == 1)
            TakeTheFront(mEntity);
        isLoadSkillFinish = true;
    }

    public virtual int mGetSkillCount(int skillType = AnySkill) => SkillsOf(skillType).Count();

    /// <param name="only">Without it, the first skill stands in for one that is missing.</param>
    public virtual MySkillBase? mGetSkill(int skillType, int index = 0, bool only = false) =>
        SkillsOf(skillType).ElementAtOrDefault(index) ?? (only ? null : mGetDefaultSkill());

    public MySkillBase? mGetDefaultSkill() => mSkills.Values.FirstOrDefault();

    /// <summary>
    /// A negative id asks for the default skill, but an unknown one gives null, unlike mGetSkill,
    /// which falls back by itself.
    /// </summary>
    public virtual MySkillBase? getMySkillBase(int skillID) => skillID < 0 ? mGetDefaultSkill() : mSkills.GetValueOrDefault(skillID);

    /// <summary>The skills of a type, in the order in which <paramref name="orderStr"/> names their ids; the unnamed last.</summary>
    public List<MySkillBase> mGetSkills(int skillType = AnySkill, string orderStr = "") =>
    [
        .. SkillsOf(skillType).OrderBy(skill =>
            (uint)orderStr.IndexOf(skill.Id.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)),
    ];

    public void playSkillByID(int skillID, long targetRoleID, int commondType, bool clearTarget)
    {
        if (!mSkills.TryGetValue(skillID, out var skill))
            return;
        if (clearTarget)
            skill.clearEnemy();
        skill.playEnterWithEnemyID(targetRoleID, commondType);
    }

    public void resetSkillData()
    {
        foreach (var skill in mSkills.Values)
            skill.clearEnemy();
    }

    public void resumeSkill()
    {
        foreach (var skill in mSkills.Values.Where(skill => skill.getBehaviorTree("judgeAction") != null))
            skill.resumeSkill();
    }

    /// <summary>
    /// The current skill is ended first, which also clears the AI flag; then every loaded skill is
    /// broken off, the one just ended included.
    /// </summary>
    public void breakSkill()
    {
        endCurrentSkill();
        foreach (var skill in mSkills.Values)
            skill.breakSkill();
    }

    public void endCurrentSkill()
    {
        if (currentUsingSkill.Alive())
            currentUsingSkill.stopBehavior("", false);
        // Done even if the skill is gone already, so that no dead reference or raised AI flag
        // stays behind.
        currentUsingSkill = null;
        mRoleBaseAI?.beBehavior = false;
    }

    /// <summary>
    /// Evaluated when read, so the result follows later changes of mSkills. A skill without a row
    /// matches only AnySkill.
    /// </summary>
    private IEnumerable<MySkillBase> SkillsOf(int skillType) =>
        mSkills.Values.Where(skill => skillType == AnySkill || skill.mSkillDBNode?.SkillType == skillType);

    /// <summary>
    /// Falls back to the default prefab if the template gives no clone, or a clone without
    /// MySkillBase, which is destroyed; null if that prefab yields no skill either.
    /// </summary>
    private MySkillBase? MakeSkill(string template)
    {
        var made = LoadManager.getInstance.getDataByClone(template);
        if (made?.Get<MySkillBase>() is { } skill)
            return skill;
        Complain((made == null ? "没有找到技能配置表里对应的技能预设 " : "技能预设上没有挂载 MySkillBase类  ") + template);
        made?.Destroy();
        return ResourcesManager.Load(CommonTool.getDefaultSkillPrefab())?.Get<MySkillBase>();
    }

    private void ReleaseSkills()
    {
        foreach (var skill in mSkills.Values.Where(skill => skill.Alive()))
        {
            skill.dispose();
            skill.Node.Destroy();
        }
        mSkills.Clear();
        foreach (var template in _skillTemplates)
            LoadManager.getInstance.remove(template, true, false);
        _skillTemplates.Clear();
    }

    private void TakeTheFront(Entity entity)
    {
        var probe = RoleProbe.Instance;
        if ((IsOwnSide || (Vo.team == probe.team2Code && entity.isRobot)) && foeControl?.foeData?.levelNode != null)
        {
            // Loops over a copy, so that removing buffs may change the team's list.
            foreach (var member in probe.mTeam1.ToArray())
                member.removeAllBuff(EndsWithFormation);
        }
        probe.changeFirstRole(this);
    }

    private void Complain(string problem) => MyDebug.LogError("卡牌" + Node.Name + problem);

    /// <summary>
    /// Must give the same name each time for a row, as it keys the request, the clone and the
    /// removal.
    /// </summary>
    private static string TemplateOf(SkillDBNode row) =>
        string.IsNullOrEmpty(row.skillPrefab) ? CommonTool.getSkillResID(row.Id.ToString(CultureInfo.InvariantCulture)) : row.skillPrefab;

    /// <summary>
    /// Texts 12, x, -3 and 40 give 12 and 40: what does not parse becomes 0 and is dropped with the
    /// negatives; a null list gives no ids.
    /// </summary>
    private static IEnumerable<int> SkillIds(string? list) =>
        CommonTool.getSkills(list ?? "", ',', '|').Select(text => int.TryParse(text, out var id) ? id : 0).Where(id => id > 0);
}
