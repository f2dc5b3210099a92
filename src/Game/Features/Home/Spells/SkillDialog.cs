namespace Lantern.Game.Features.Home;

/// <summary>The chosen spell: what it is, what learning it takes and, once it is learnt, its words.</summary>
public class SkillDialog : Component
{
    [Bound] public Picture IconTexture = null!, IconGray = null!;
    [Bound] public Label SkillName = null!, SkillCool = null!, SkillExpend = null!, SkillDes = null!;
    [Bound] public Node LockSprite = null!, UnlockButton = null!, TrigerButton = null!;
    [Bound] public ConsumePanel ConsumeGrid = null!;

    public Dictionary<int, long> startDict = [];

    /// <summary>The id of the spell's node in the tree.</summary>
    public int currSkillID;

    /// <summary>The cool-down: when it began, in the server's seconds, and how many it lasts.</summary>
    public long currStartTime;
    public int sumtime;
    public string curses = "", bgm = "";

    public long currtime => GodTreeModule.getSeverTime() - currStartTime;
    public bool haveCool => currStartTime > 0 && currtime < sumtime;

    public void bindStartDict(Dictionary<int, long> map) => startDict = map;

    public void refresh(int id, (int Mode, float Value) pair)
    {
        currSkillID = id;
        var node = EntityManager.getInstance().getSkillTreeNodeByItemId(id);
        if (node == null || SkillSystem.getInstance.getSkillDBNodeBySkillId(node.skillID) is not { } skill) return;
        IconTexture.Name = IconGray.Name = $"{skill.IconId}";
        (curses, bgm) = (skill.curses, skill.cursesbgm);
        SkillName.Text = SkillIcon.NameOf(skill);
        SkillCool.Text = RestOf((int)skill.skillCD);
        SkillExpend.Text = DisplayLanguage.Pick($"技能消耗:{skill.CostMP}法力", $"Magic {skill.CostMP}");
        SkillDes.Text = SkillIcon.DescriptionOf(skill);
        ConsumeGrid.refresh(Requirements(skill), pair);
        (currStartTime, sumtime) = (startDict.GetValueOrDefault(skill.Id), (int)skill.skillCD);
        OnFrame();
    }

    public void setIsLearn(bool learnt)
    {
        UnlockButton.Shown = LockSprite.Shown = ConsumeGrid.Node.Shown = !learnt;
        TrigerButton.Shown = learnt;
    }

    [Op]
    public void study()
    {
        DispatchMethod.dispatchEvent(SkillsEvents.User_Unlock_Skill, currSkillID);
        Node.Shown = false;
    }

    [Op]
    public void trigger()
    {
        if (ResourcesManager.Load("TipsTeacher@0")?.Get<DisappearTips>() is not { } tip) return;
        tip.setBodyText(curses.Replace("\\n", "\n"));
        GameMusicSpace.Static_PlayAudioByName(tip.audioPath = bgm, MusicSpaceType.teacherAudioClip);
    }

    protected override void OnFrame() => IconGray.Amount = haveCool ? 1 - (float)currtime / sumtime : 0;

    private static string RestOf(int seconds) => seconds switch
    {
        >= 3600 => DisplayLanguage.Pick($"技能冷却:{seconds / 3600f:0.#}小时", $"Rests {seconds / 3600f:0.#} h"),
        >= 60 => DisplayLanguage.Pick($"技能冷却:{seconds / 60}分钟", $"Rests {seconds / 60} min"),
        _ => DisplayLanguage.Pick($"技能冷却:{seconds}秒", $"Rests {seconds} s"),
    };

    private static OrderedDictionary<int, int> Requirements(SkillDBNode skill)
    {
        var needs = new OrderedDictionary<int, int>();
        foreach (var item in ItemInfo.ListOf(skill.skillUnlockedItem)) needs.TryAdd(item.id, item.num);
        var abilities = skill.skillUnlockedProp.Split(',').Select(CommonFunction.ConvertInt).ToList();
        needs[(int)BuffPropType.comparison] = abilities.ElementAtOrDefault(2);
        needs[(int)BuffPropType.sentence] = abilities.ElementAtOrDefault(3);
        return needs;
    }
}
