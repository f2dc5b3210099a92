namespace Lantern.Game.Features.Home;

/// <summary>Casts the companion's spells, and keeps its values and the buffs that the spells have granted.</summary>
[Lasts(One.Login)]
public class GodTreeModule : ModuleBase
{
    private const int AddGoods = 102, BuffAddEvaluate = 103, BuffAddAnswerNum = 104, BuffChangeWeather = 106,
        BuffUnLockSkill = 107, BuffAutoClearShit = 111;
    private const int BuffAddQuestionGold = 113, BuffAddQuestionProp = 114, BuffAddSkillPasPro = 115;

    /// <summary>By buff id: when it ends, in the server's seconds, and how many are stacked.</summary>
    public static readonly OrderedDictionary<int, (long End, int Count)> BuffList = [];

    /// <summary>The companion's values, as they last came with the tree of spells: "Evil", "MP", "LanguageAbility" and so on.</summary>
    public static readonly Dictionary<string, float> propDict = [];

    /// <summary>The buffs that have helped in the present question series.</summary>
    public static readonly List<int> TakeEffectList = [];

    /// <summary>By how many seconds the server's clock is ahead of the game's estimate of it.</summary>
    public static long addTime;

    /// <summary>By what share passive skills fire more often: 0.2 for 20 % more.</summary>
    public static float SkillPasProAdd;

    public bool isAutoClean;

    public static long getSeverTime() => SystemTime.Seconds + addTime;
    public static void refreshTime(long time) => addTime = time == 0 ? 0 : time - SystemTime.Seconds;

    public static void AddProp(string key, float value) => propDict[key] = value;
    public static float GetProp(string key) => propDict.GetValueOrDefault(key);

    public static void startAnswer() => TakeEffectList.Clear();
    public static List<int> getEffectList() => TakeEffectList;

    /// <summary>Whether a spell would call up the weather that there already is.</summary>
    public static bool IsTheWeather(int spell) => SkillSystem.getInstance.getEffectDBNodeByID(spell) is { Type: BuffChangeWeather } effect
        && ColumnText.IntOrZero(effect.paraList) == WeatherModule.currentWeahter;

    public static void getBuffList() => RoleManager.Request(GodTreeCommand.SkillTree_CS_GetBuffList);

    public static void showSkillTree()
    {
        UIManager.Instance.ClosePanel(SkillTreeModel.Template);
        UIManager.Instance.OpenPanel(SkillTreeModel.Template);
    }

    public override void addEvents()
    {
        OnReply(GodTreeCommand.SkillTree_SC_AddHeroBuff_Ret, addHeroBuff);
        OnReply(GodTreeCommand.SkillTree_SC_UpdateHeroBuff_Ret, addHeroBuff);
        OnPush(GodTreeCommand.SkillTree_SC_RemoveBuff_Ret, removeHeroBuff);
        OnReply(GodTreeCommand.SkillTree_SC_DoEffect_Ret, doHeroBuff);
        OnReply(GodTreeCommand.SkillTree_SC_GetBuffList_Ret, refreshHeroBuff);
        OnReply(GodTreeCommand.SkillTree_SC_UseHeroSkill_Ret, userEmplySkillRet);
        Listen(BattleUiEvents.User_Emply_Skill, userEmplySkill);
        Listen(MainCityEvents.User_Remove_Buff, userRemoveBuff);
        Listen(HomeEvents.C_Hero_Shit, onDazeShit);
        OnPush(HomeEvents.SC_Hero_State, CompanionVo.Instance.Read);
    }

    /// <summary>A reply that begins with a code above 0 is a success. Of a refusal, the text is shown.</summary>
    protected override bool Accepts(string name, Reply reply)
    {
        if (reply.Int(0) > 0) return true;
        if (reply[1] is string) Tips.CreateTipsText(reply.Text(1));
        else if (name == GodTreeCommand.SkillTree_SC_UseHeroSkill_Ret)
            DisplayLanguage.Tip("咒语没有灵，等一会儿再念。", "The spell did not work. Try it a little later.");
        return false;
    }

    private static void Keep(ReplyTable buff) => BuffList[buff.Int("buffID")] = (buff.Long("endTime"), buff.Int("count"));

    private void addHeroBuff(Reply reply)
    {
        var buff = reply.Table(1);
        refreshTime(buff.Long("curTime"));
        Keep(buff);
        refreshBuff();
    }

    private void refreshHeroBuff(Reply reply)
    {
        BuffList.Clear();
        reply.Table(1).Rows.ForEach(Keep);
        refreshTime(reply.Long(2));
        refreshBuff();
    }

    // A refusal means that the buff has not run out yet: it corrects the clock.
    private void removeHeroBuff(Reply reply)
    {
        if (reply.Int(0) > 0) BuffList.Remove(reply.Int(1));
        else refreshTime(reply.Long(2));
        refreshBuff();
    }

    private void refreshBuff()
    {
        isAutoClean = false;
        foreach (var id in BuffList.Keys)
        {
            if (SkillSystem.getInstance.getBuffDBNodeByID(id) is not { } buff) MyDebug.Log("找不到这个BUFF:" + id);
            else isAutoClean |= ColumnText.Ints(buff.Effect, ",")
                .Any(effect => SkillSystem.getInstance.getEffectDBNodeByID(effect)?.Type == BuffAutoClearShit);
        }
        DispatchMethod.dispatchEvent(HomeEvents.Refresh_Buff_List, BuffList);
        if (CompanionVo.Instance.IsDirty) onDazeShit(0);
    }

    // The reply's values: the code 1, the buff, the kind of its effect, and the effect's value.
    private static void doHeroBuff(Reply reply)
    {
        var (buff, value) = (reply.Int(1), reply.Int(3));
        switch (reply.Int(2))
        {
            case AddGoods: BuffAddGoods(buff, reply[3]); break;
            case BuffAddEvaluate or BuffAddAnswerNum or BuffAddQuestionGold or BuffAddQuestionProp when value != 0:
                TakeEffectList.Add(buff);
                break;
            case BuffChangeWeather: DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, value); break;
            case BuffUnLockSkill: DispatchMethod.dispatchEvent(SkillsEvents.Buff_UnLock_Skill, (value, reply.Number(4))); break;
            case BuffAddSkillPasPro: SkillPasProAdd = reply.Number(3); break;
        }
    }

    private static void BuffAddGoods(int buff, object? goods)
    {
        var buffName = SkillSystem.getInstance.getBuffDBNodeByID(buff)?.BuffName;
        DispatchMethod.dispatchEvent(HomeEvents.CC_AddItemReward, new List<object> { goods ?? "", $"“{buffName}”" });
    }

    private static void userEmplySkill(object? choice)
    {
        if (choice is (int skill, bool confirmed))
            RoleManager.Request(GodTreeCommand.SkillTree_CS_UseHeroSkill, skill, confirmed ? 1 : 0);
    }

    private static void userEmplySkillRet(Reply _) => DispatchMethod.dispatchEvent(HomeEvents.C_Hero_Cast);

    private static void userRemoveBuff(object? id) => RoleManager.Request(GodTreeCommand.SkillTree_CS_RemoveBuff, id!);

    private void onDazeShit(object? dropping)
    {
        if (isAutoClean && Reply.IntOf(dropping) >= 0) MainModule.OnRegisterTimeCallFunc(1, cleanShit);
    }

    private static void cleanShit()
    {
        DisplayLanguage.Tip("元宵的粑粑已经被自动清理了", "The broom has cleaned up after Yuanxiao.");
        COption.Clean();
    }
}
