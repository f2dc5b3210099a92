namespace Lantern.Game.Features.Home;

/// <summary>Casts the companion's spells, and keeps its values and the buffs that the spells have granted.</summary>
public class GodTreeModule : ModuleBase
{
    private const int AddGoods = 102, AddEvaluate = 103, AddAnswerNum = 104, ChangeWeather = 106, UnLockSkill = 107, AutoClean = 111;
    private const int AddQuestionGold = 113, AddQuestionProp = 114, AddSkillPasPro = 115;

    /// <summary>By buff id: when it ends, in the server's seconds, and how many are stacked.</summary>
    public static readonly OrderedDictionary<int, (long End, int Count)> BuffList = [];

    /// <summary>The companion's values as the tree last heard them: "Evil", "MP", "LanguageAbility" and so on.</summary>
    public static readonly Dictionary<string, float> propDict = [];

    /// <summary>The buffs that have helped in the present question series.</summary>
    public static readonly List<int> TakeEffectList = [];

    /// <summary>How far the server's clock has been found ahead of the game's estimate of it, in seconds.</summary>
    public static long addTime;

    /// <summary>The share by which passive skills are likelier to fire.</summary>
    public static float SkillPasProAdd;

    public bool isAutoClean;

    public static long getSeverTime() => SystemTime.TrueTime + addTime;
    public static void refreshTime(long time) => addTime = time == 0 ? 0 : time - SystemTime.TrueTime;

    public static void AddProp(string key, float value) => propDict[key] = value;
    public static float GetProp(string key) => propDict.GetValueOrDefault(key);

    public static void startAnswer() => TakeEffectList.Clear();
    public static List<int> getEffectList() => TakeEffectList;

    public static void getBuffList() => CommonFunction.SendMessage(HomeEvents.SkillTree_CS_GetBuffList, "获取Buff列表");

    public static void showSkillTree()
    {
        UIManager.Instance.ClosePanel(SkillTreeModel.Template);
        UIManager.Instance.OpenPanel(SkillTreeModel.Template);
    }

    public override void addEvents()
    {
        Listen(HomeEvents.SkillTree_SC_AddHeroBuff_Ret, addHeroBuff);
        Listen(HomeEvents.SkillTree_SC_UpdateHeroBuff_Ret, addHeroBuff);
        Listen(HomeEvents.SkillTree_SC_RemoveBuff_Ret, removeHeroBuff);
        Listen(HomeEvents.SkillTree_SC_DoEffect_Ret, doHeroBuff);
        Listen(HomeEvents.SkillTree_SC_GetBuffList_Ret, refreshHeroBuff);
        Listen(HomeEvents.SkillTree_SC_UseHeroSkill_Ret, userEmplySkillRet);
        Listen(BattleUiEvents.User_Emply_Skill, userEmplySkill);
        Listen(MainCityEvents.User_Remove_Buff, userRemoveBuff);
        Listen(HomeEvents.C_Hero_Shit, onDazeShit);
        Listen(HomeEvents.SC_Hero_State, reply => CompanionVo.Instance.Read(reply));

        static void Listen(string name, MethodDelgate handler) => DispatchMethod.registerEvent2(nameof(GodTreeModule), name, handler);
    }

    public override void removeEvents() => DispatchMethod.removeEvent2(nameof(GodTreeModule));

    public override void revert()
    {
        BuffList.Clear();
        propDict.Clear();
        TakeEffectList.Clear();
        (addTime, SkillPasProAdd, isAutoClean) = (0, 0, false);
        CompanionVo.Instance.Revert();
    }

    /// <summary>The values behind a good result code. A refusal's words are shown instead.</summary>
    private static List<object>? Accepted(object? reply)
    {
        if (reply is not (List<object> and [var code, .. var values])) return null;
        if (Whole(code) > 0) return values;
        if (values is [string why, ..]) Tips.CreateTipsText(why.TrimEnd('\0'));
        return null;
    }

    private static long Whole(object? value) => long.TryParse($"{value}".TrimEnd('\0'), out var number) ? number : 0;

    private static void Keep(Dictionary<string, string> buff) =>
        BuffList[(int)Whole(buff.GetValueOrDefault("buffID"))] =
            (Whole(buff.GetValueOrDefault("endTime")), (int)Whole(buff.GetValueOrDefault("count")));

    private void addHeroBuff(object? reply)
    {
        if (Accepted(reply) is not [string text, ..]) return;
        var buff = CommonFunction.GetGetUnserializeFormDicPack(text);
        refreshTime(Whole(buff.GetValueOrDefault("curTime")));
        Keep(buff);
        refreshBuff();
    }

    private void refreshHeroBuff(object? reply)
    {
        if (Accepted(reply) is not [string text, .. var rest]) return;
        BuffList.Clear();
        CommonFunction.GetUnserializeFormListPack(text, 1, true, true).ForEach(Keep);
        refreshTime(Whole(rest.FirstOrDefault()));
        refreshBuff();
    }

    // A refusal means that the buff has not run out yet: it corrects the clock.
    private void removeHeroBuff(object? reply)
    {
        if (reply is not (List<object> and [var code, .. var rest])) return;
        if (Whole(code) > 0) BuffList.Remove((int)Whole(rest.FirstOrDefault()));
        else refreshTime(Whole(rest.ElementAtOrDefault(1)));
        refreshBuff();
    }

    private void refreshBuff()
    {
        isAutoClean = false;
        foreach (var id in BuffList.Keys)
        {
            if (SkillSystem.getInstance.getBuffDBNodeByID(id) is not { } buff) MyDebug.Log("找不到这个BUFF:" + id);
            else isAutoClean |= ColumnText.Ints(buff.Effect, ",")
                .Any(effect => SkillSystem.getInstance.getEffectDBNodeByID(effect)?.Type == AutoClean);
        }
        DispatchMethod.dispatchEvent(HomeEvents.Refresh_Buff_List, BuffList);
        if (CompanionVo.Instance.IsDirty) onDazeShit(0);
    }

    private static void doHeroBuff(object? reply)
    {
        if (Accepted(reply) is not [var id, var kind, .. var rest]) return;
        var (buff, data) = ((int)Whole(id), $"{rest.FirstOrDefault()}".TrimEnd('\0'));
        switch (Whole(kind))
        {
            case AddGoods:
                var name = SkillSystem.getInstance.getBuffDBNodeByID(buff)?.BuffName;
                DispatchMethod.dispatchEvent(HomeEvents.CC_AddItemReward,
                    new List<object> { rest.FirstOrDefault() ?? "", $"“{name}”" });
                break;
            case AddEvaluate or AddAnswerNum or AddQuestionGold or AddQuestionProp when Whole(data) != 0:
                TakeEffectList.Add(buff);
                break;
            case ChangeWeather:
                DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, (int)Whole(data));
                break;
            case UnLockSkill:
                DispatchMethod.dispatchEvent(SkillsEvents.Buff_UnLock_Skill, ((int)Whole(data), Fraction($"{rest.ElementAtOrDefault(1)}")));
                break;
            case AddSkillPasPro:
                SkillPasProAdd = Fraction(data);
                break;
        }

        static float Fraction(string text) =>
            float.TryParse(text.TrimEnd('\0'), System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    private static void userEmplySkill(object? choice)
    {
        if (choice is (int skill, bool confirmed))
            CommonFunction.SendMessage(HomeEvents.SkillTree_CS_UseHeroSkill, "释放技能", new[] { skill, confirmed ? 1 : 0 });
    }

    private static void userEmplySkillRet(object? reply)
    {
        if (Accepted(reply) != null) DispatchMethod.dispatchEvent(HomeEvents.C_Hero_Cast);
        else if (reply is List<object> and [_]) DisplayLanguage.Tip("咒语没有灵，等一会儿再念。", "The spell did not work. Try it a little later.");
    }

    private static void userRemoveBuff(object? id) => CommonFunction.SendMessage(HomeEvents.SkillTree_CS_RemoveBuff, "移除BUFF", id);

    private void onDazeShit(object? dropping)
    {
        if (isAutoClean && Whole(dropping) >= 0) MainModule.OnRegisterTimeCallFunc(1, cleanShit);
    }

    private static void cleanShit()
    {
        DisplayLanguage.Tip("元宵的粑粑已经被自动清理了", "The broom has cleaned up after Yuanxiao.");
        COption.Clean();
    }
}
