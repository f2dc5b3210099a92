using System.Globalization;
using System.Reflection;

namespace Lantern.Game.Debug;

/// <summary>
/// A developer's switches. The console turns one on with "test NAME" and sets a parameter with "test FIELD VALUE"; in the next frame
/// each one that is on turns itself off and acts, in the order of the table.
/// </summary>
public class HangUpTest : Component
{
    private const int SpeedStep = 9004, SomeMusic = 5;

    private static HangUpTest? _instance;

    public string 问答界面 = "1001_op", UUID_LevelNode = "", UUID_删除小怪 = "";
    public int Group_LevelNode, 清楚星级记录章节Id = 2, 清楚星级记录关卡Id = 10001;
    public int curSystemGuideId系统新手ID = 3, 是否存服务器;
    public double curGuideId新手ID = 3000;
    public int 攻击移动;
    public float 背景时间 = 20;
    public bool fever状态;

    /// <summary>While it is set, an attached debugger stops at every number that floats over a fight.</summary>
    public bool 进入断点;

    public VictoryType type = VictoryType.C位出道;
    public int 是否成功 = 1;
    public List<int> 修改探索列表参数 = [], 探索装备解锁升级参数 = [], 开启探索参数 = [];
    public string 探索道具UUID = "";
    public int 探索道具数量, 探索道具操作类型;
    public float 偏移量;

    /// <summary>A discovery's diary. Square brackets stand for braces, and {0} to {5} for times half a minute apart.</summary>
    public string 模拟参数字段 = "[[[time={0},dialogScriptList=1],[[itemID=420001,count=2],time={1},dialogScriptList=11^12],"
        + "[[itemID=999998,count=180],time={2},dialogScriptList=3^4],[time={3},dialogScriptList=13],"
        + "[[itemID=222222,count=5],time={4},dialogScriptList=5],[[itemID=420001,count=1],time={5},dialogScriptList=6]],map=3]";

    private readonly HashSet<string> _on = [];

    public static HangUpTest? Instance => _instance.Alive() ? _instance : null;

    private OrderedDictionary<string, Action> Switches => field ??= new()
    {
        ["打开问答界面"] = () => QuestionAnsweringPanel.AskBefore(int.Parse(问答界面.Split('_')[0], CultureInfo.InvariantCulture), static () => { }),
        ["UUID删除小怪"] = Kill,
        ["UUID创建LevelNode"] = () => Create(node => node.UUID == UUID_LevelNode),
        ["Group创建LevelNode"] = () => Create(node => node.Group == Group_LevelNode),
        ["打印LevelNode"] = LookAtLevelNodeInfo.ShowInfo,
        ["回到登录界面"] = () => DispatchMethod.dispatchEvent(SdkEvents.LoginServModuleReLogin),
        ["创建TapTap"] = () => ResourcesManager.Load(GoTapTap.ITEM_PATH)?.Put(UIManager.Instance.UIRoot),
        ["清楚星级记录"] = () => LevelSelectModelVo.Instance.GetChapterInfoById(清楚星级记录章节Id)
            ?.GetLevelDataByLevelId(清楚星级记录关卡Id)?.levelStarMap.Clear(),
        ["创建测试面板"] = () => Content.Make(Musictest.Template),
        ["Save保存数据"] = () => DispatchMethod.dispatchEvent(StoryEvents.CS_SaveGuideInfo,
            new List<object> { curSystemGuideId系统新手ID, curGuideId新手ID, 是否存服务器 }),
        ["重置客户端指引"] = () => GuideVo.Instance(0).SaveGuideData(curSystemGuideId系统新手ID, curGuideId新手ID),
        ["进入fever音效"] = () => DispatchMethod.dispatchEvent(RhythmEvents.ENTER_FEVER_ACTION_SOUND),
        ["离开fever音效"] = () => DispatchMethod.dispatchEvent(RhythmEvents.EXIT_FEVER_ACTION_SOUND),
        ["播放反馈音"] = () =>
        {
            MyDebug.Log($"背景音播放时间{背景时间}");
            GameMusicSpace.Static_PlayActionSound(攻击移动, fever状态);
        },
        ["播放视频"] = () => ResourcesManager.Load(TurninnVideo.Template)?.Put(UIManager.Instance.UIRoot),
        ["退出游戏"] = () => Tips.CreateTipsBox(Device.Quit, DisplayLanguage.Pick("退出游戏？", "Quit the game?")),
        ["偏移"] = () => DispatchMethod.dispatchEvent(StoryEvents.SetScroolBar, 偏移量),
        ["AI背景音"] = () => GameMusicSpace.Static_PlayAudio(SomeMusic, MusicSpaceType.Default),
        ["强行增加大招能量"] = () =>
        {
            RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, GameData.CurrentScene == FightType.PVE ? 0 : 1, 1, 3);
            VictoryModuleVo.Instance.Cheak041();
        },
        ["加减速"] = () => GuideObserveUtils.Start(SpeedStep),
        ["创建宝箱"] = () =>
            UIManager.Instance.Open<TipsTreasureBox>(TipsTreasureBox.ITEM_PATH)?.SetQuestionQuit(() => { }),
        ["模拟完成标签结算"] = () => DispatchMethod.dispatchEvent(BattleUiEvents.SC_GradeAward, new List<object>
        {
            $"{VictoryModuleVo.Instance.VictoryScore}", "{{id=999998,count=13500},{id=400002,count=3}}",
        }),
        ["发送完成标签结算"] = () => RoleManager.Request(BattleUiEvents.CS_GradeAward,
            VictoryModuleVo.Instance.VictoryScore, LevelSelectModelVo.Instance.getCurrentLevelId(), 是否成功),
        ["添加测试12个标签"] = () =>
        {
            foreach (var flag in new[] { 39, 22, 53, 5, 59, 36, 12, 33, 60, 21, 17, 16 })
                VictoryModuleVo.Instance.AddVictoryFinishFlag((VictoryType)flag);
        },
        ["添加单个标签"] = () => VictoryModuleVo.Instance.AddVictoryFinishFlag(type),
        ["商店刷新"] = () => DispatchMethod.dispatchEvent(EconomyEvents.CS_StoreFresh, 1),
        ["商店测试"] = () => DispatchMethod.dispatchEvent(EconomyEvents.CS_StoreEventsTest, new List<string> { "我去" }),
        ["模拟参数"] = () => DispatchMethod.dispatchEvent(CampaignEvents.SC_DiscoveryDoneRewardRet, new List<object> { MadeUpDiary() }),
        ["开启探索"] = () => RoleManager.Request(CampaignEvents.CS_StartDiscovery, [.. 开启探索参数]),
        ["修改探索列表"] = () => RoleManager.Request(CampaignEvents.CS_UpdateDiscoveryPos, [.. 修改探索列表参数]),
        ["探索装备解锁升级"] = () => RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryEquip, [.. 探索装备解锁升级参数]),
        ["探索道具操作"] = () => RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryItem, 探索道具UUID, 探索道具数量, 探索道具操作类型),
        ["打开探索界面"] = () => DispatchMethod.dispatchEvent(HangUpModule.ADD),
        ["取消探索"] = () => RoleManager.Request(CampaignEvents.CS_CancelDiscovery),
        ["领取探索奖励"] = () => RoleManager.Request(CampaignEvents.CS_GetDiscoveryReward),
        ["请求地图列表"] = () => RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap),
        ["打印探索列表数据_服务器数据"] = () => Print(BattleQueueVo.Instance.DiscoveryListDate, unit => $"discoveryIdx = {unit.discoveryIdx}"),
        ["打印探索列表数据_客户端临时修改"] = () =>
            Print(BattleQueueVo.Instance.DiscoveryListDateTemp, unit => $"ephemeralDiscoveryIdx = {unit.ephemeralDiscoveryIdx}"),
        ["打印探索装备列表"] = () =>
        {
            foreach (var (place, artifact) in HangUpModeleVo.Instance.ArtifactItemUUID)
                Log.Write(Log.Plain, $" [槽位 = {place}],[装备ID = {artifact.EquipmentId}],[装备状态 = {artifact.Isequipping}]");
        },
        ["打印探索道具列表"] = () =>
        {
            foreach (var item in HangUpModeleVo.Instance.ExploretItemUUID.Values)
                Log.Write(Log.Plain,
                    $" [UUID = {item.UUID}],[goodsID = {item.Goods.goodsID}],[goodsNum = {item.goodsNum}],[name = {item.name}],"
                    + $"[icon = {item.Goods.m_ItemDBNode?.iconID}],[description = {item.description}]");
        },
    };

    /// <summary>The place for a breakpoint that every floating number passes.</summary>
    public static void Static_是否进入断点()
    {
        if (Instance is { 进入断点: true } && System.Diagnostics.Debugger.IsAttached) System.Diagnostics.Debugger.Break();
    }

    /// <summary>Obeys the words behind "test".</summary>
    /// <exception cref="FormatException">There is no such switch or parameter, or the value does not fit.</exception>
    public void Obey(string[] words)
    {
        switch (words)
        {
            case [var name] when Switches.ContainsKey(name):
                _on.Add(name);
                break;
            case [var name, var value] when GetType().GetField(
                name, BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly) is { } field:
                field.SetValue(this, Read(value, field.FieldType));
                break;
            default:
                throw new FormatException("test " + string.Join(" | ", Switches.Keys));
        }
    }

    protected override void OnMade() => _instance = this;

    protected override void OnFrame()
    {
        if (_on.Count == 0) return;
        foreach (var (name, act) in Switches)
            if (_on.Remove(name)) act();
    }

    private static object Read(string value, Type type)
    {
        try
        {
            if (type == typeof(List<int>)) return value.Split(',').Select(part => int.Parse(part, CultureInfo.InvariantCulture)).ToList();
            return type.IsEnum ? Enum.Parse(type, value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is ArgumentException or InvalidCastException)
        {
            throw new FormatException(error.Message);
        }
    }

    private string MadeUpDiary()
    {
        var moments = Enumerable.Range(0, 6).Select(step => (object)(SystemTime.Seconds + 30 * step)).ToArray();
        return string.Format(CultureInfo.InvariantCulture, 模拟参数字段, moments).Replace('[', '{').Replace(']', '}');
    }

    private static void Create(Func<LevelNodeInfo, bool> isMeant)
    {
        if (PVEManager.Instance.pveScreenModule is not { } builder) return;
        builder.CreateOneOf([.. builder.screenAllLevelNodeInfo.Values.SelectMany(list => list).Where(isMeant)]);
    }

    private void Kill() =>
        RoleProbe.Instance.mTeam2.Find(foe => foe.foeControl?.foeData?.levelNode?.UUID == UUID_删除小怪)?.foeControl?.foeDeath();

    private static void Print(IEnumerable<BattleQueueBaseVO> units, Func<BattleQueueBaseVO, string> place)
    {
        foreach (var (number, unit) in units.Index()) Log.Write(Log.Plain, $"探索列表数据{number}  ID = {unit.ID}    {place(unit)}");
    }
}
