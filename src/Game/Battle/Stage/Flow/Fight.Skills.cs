namespace Lantern.Game.Battle.Stage;

// The skills in play, and pausing them.
public partial class Fight
{
    /// <summary>Seconds after which the next extra skill may start, even if the last one has not ended.</summary>
    public static float extraSkillPlayTime = 1;

    /// <summary>The copies of extra skills now in play.</summary>
    public readonly List<MySkillBase> skillClones = [];

    /// <summary>For each area skill, its copies.</summary>
    public readonly Dictionary<MySkillBase, List<MySkillBase>> AOEskillClones = [];

    public float hasExtraSkillTime = -1;

    public bool isPause { get; private set; }
    public bool isExtraPause { get; private set; }

    /// <summary>Whether an extra skill may start now: one runs at a time.</summary>
    public bool hasExtraSkill
    {
        get => _hasExtraSkill |= hasExtraSkillTime <= Now.Game;
        set
        {
            if (!value) hasExtraSkillTime = Now.Game + extraSkillPlayTime;
            _hasExtraSkill = value;
        }
    }

    private bool _hasExtraSkill;

    private List<MySkillBase> ExtraClones => skillClones.FindAll(clone => clone.Alive());
    private List<MySkillBase> AreaClones => [.. AOEskillClones.Values.SelectMany(clones => clones).Where(clone => clone.Alive())];

    public void addAOESkill(MySkillBase skill, MySkillBase clone)
    {
        AOEskillClones.TryAdd(skill, []);
        AOEskillClones[skill].Add(clone);
    }

    public void removeAOESkill(MySkillBase skill, MySkillBase clone) => AOEskillClones.GetValueOrDefault(skill)?.Remove(clone);

    /// <summary>A copy of the skill that has finished and can be used again: the one at that place, or any for a place below 0.</summary>
    public MySkillBase? getAOESkill(MySkillBase skill, int idx = -1) =>
        AOEskillClones.GetValueOrDefault(skill)?.Where((_, place) => idx < 0 || place == idx)
            .FirstOrDefault(clone => clone.Alive() && clone.isFinished);

    public MySkillBase? getAOESkillByClone(MySkillBase clone) =>
        AOEskillClones.FirstOrDefault(entry => entry.Key.Alive() && entry.Value.Contains(clone)).Key;

    public void addExtraSkill(MySkillBase clone) => skillClones.Add(clone);

    public void removeExtraSkill(MySkillBase clone) => skillClones.Remove(clone);

    public void pauseExtraSkill()
    {
        ExtraClones.ForEach(clone => clone.pause());
        isExtraPause = true;
    }

    public void resumeExtraSkill()
    {
        ExtraClones.ForEach(clone => clone.resumeSkill());
        isExtraPause = false;
    }

    public void hideExtraSkill() => ExtraClones.ForEach(Hide);

    public void pauseSkill(Role role) => SkillsOf(role).ForEach(skill => skill.pause());

    public void resumeSkill(Role role) => SkillsOf(role).ForEach(skill => skill.resume());

    public void hideSkill(Role role) => SkillsOf(role).ForEach(Hide);

    /// <summary>A unit plays an extra turn. Until it ends, all others stand still, but for what the drums call for.</summary>
    public bool isExtraTurn;

    public void pauseFight()
    {
        if (isExtraTurn) pauseExtraSkill();
        if (isPause) return;
        pauseFightSkill();
        pauseExtraSkill();
    }

    /// <summary>Freezes all but the extra skills, so that one of them can play alone.</summary>
    public void pauseFightSkill()
    {
        // A pause within a pause keeps the earlier moment.
        fightTime = fightTime;
        foreach (var role in Fighters.Where(role => !role.mEntity!.isClientDead()))
        {
            pauseSkill(role);
            role.foeControl?.pauseBuff();
        }
        LevelUnits.ForEach(unit => unit.HoldWithFight());
        AreaClones.ForEach(clone => clone.pause(isAOEClone: true));
        isPause = true;
    }

    public void resumeFight()
    {
        if (!isExtraTurn) resumeFightSkill();
        resumeExtraSkill();
    }

    public void resumeFightSkill()
    {
        fightTime = -1;
        foreach (var role in Fighters)
        {
            resumeSkill(role);
            role.foeControl?.resumeBuff();
        }
        LevelUnits.ForEach(unit => unit.GoOnWithFight());
        AreaClones.ForEach(clone => clone.resume(isAOEClone: true));
        isPause = false;
    }

    /// <summary>Hides all skills and the marks of buffs, whose time has stopped with the fight.</summary>
    public void hidefightSkill()
    {
        Fighters.ForEach(hideSkill);
        Fighters.ForEach(role => role.deBuffs.ForEach(view => view.hide()));
        AreaClones.ForEach(Hide);
        hideExtraSkill();
    }

    /// <summary>The foes and gears that the level's own template has brought on.</summary>
    private static List<FoeControl> LevelUnits =>
    [
        .. PVEObjectsManager.Instance.GetAllEnemies().Select(member => member.myFoeControl).OfType<FoeControl>()
            .Where(unit => unit.Alive() && unit.Foe_Data_LevelNode is { nodeType: NodeType.FOE or NodeType.GEAR }),
    ];

    private void DestroyClones()
    {
        foreach (var clone in ExtraClones.Concat(AreaClones)) clone.Node.Destroy();
        skillClones.Clear();
        AOEskillClones.Clear();
    }

    private static List<MySkillBase> SkillsOf(Role role) => role.mGetSkills().FindAll(skill => skill.Alive());

    private static void Hide(MySkillBase skill) => skill.Node.Shown = false;
}
