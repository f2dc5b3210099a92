namespace Lantern.Game.Core;

// Opening screens by event, the way back from them, and the view types that buttons and jumps name.
public partial class ModulesManager
{
    private const int LineUpView = 27;
    private const int LevelJumpView = 14;
    private const int PartnerDrawView = 58;
    private const int HomeViewType = 70;
    private const int LevelLockedText = 170014;

    private readonly Stack<(string OpenEvent, int Type)> panelList = [];
    private readonly Dictionary<int, string> doors = [];

    /// <summary>Lets a view type, which is the id of the feature that unlocks it, open a screen by this event.</summary>
    public void AddDoor(int type, string openEvent) => doors[type] = openEvent;

    /// <summary>Closes one screen, opens another, and remembers the event that leads back.</summary>
    public void OpenPanel(string? openName, string? removeName = null, string? saveName = null, int type = 1) =>
        ChangePanel(openName, null, removeName, saveName, type);

    /// <summary>As <see cref="OpenPanel"/>, with a number for the screen that opens.</summary>
    public void OpenPanel2(string? addName, int addType, string? removeName = null, string? saveName = null, int type = 1) =>
        ChangePanel(addName, addType, removeName, saveName, type);

    /// <summary>Closes a screen and reopens the one it came from, else <paramref name="str"/>, else the city.</summary>
    public void ClosePanel(string? removeName, string? str = null, int type = 1)
    {
        DispatchMethod.dispatchEvent(removeName);
        if (panelList.TryPop(out var back)) DispatchMethod.dispatchEvent(back.OpenEvent, back.Type);
        else if (str != null) DispatchMethod.dispatchEvent(str, type);
        else DispatchMethod.dispatchEvent(MainCityEvents.CHAPTER_MODEL_ADD);
    }

    public void ClearSavePanel() => panelList.Clear();

    public void ClearPanel() => panelList.Clear();

    /// <summary>Whether this build has the screen of a view type. Buttons that would lead nowhere are hidden.</summary>
    public bool IsBuilt(int type) => TemplateOf(type) is { } template ? Content.Has(template) : DispatchMethod.IsHeard(OpenEventOf(type));

    public void CommonOpenView(int type, object? arguments = null) => CommonOpenView(type, null, null, arguments);

    /// <summary>Opens the screen of a view type. A locked feature shows its tip and opens all the same.</summary>
    public void CommonOpenView(int type, string? removeName, string? saveName, object? arguments = null)
    {
        Prepare(type);
        IsLock(type, true, arguments, true);
        if (TemplateOf(type) is { } template)
        {
            ResourcesManager.Load(template);
        }
        else if (type == PartnerDrawView)
        {
            ChangePanel(OpenEventOf(type), UIConfig.PickCardPanel, removeName, null, 1);
        }
        else if (type == LevelJumpView)
        {
            LevelSelectModelVo.Instance.SetTargetLevelId((int)arguments!);
            OpenPanel2(OpenEventOf(type), 2);
        }
        else
        {
            OpenPanel(OpenEventOf(type), removeName, saveName);
        }
    }

    /// <summary>Whether the view type is still closed to the player; with <paramref name="tips"/> a toast says why.</summary>
    public bool IsLock(int type, bool tips = true, object? arguments = null, bool isPlaySound = true)
    {
        if (type != LevelJumpView) return OpenFunctionOf(type) is { } id && LockFunction.Instance.IsLock(id, tips, isPlaySound);
        if (LevelSelectModelVo.Instance.CheckLevelOpen((int)arguments!)) return false;
        if (tips) Tips.CreateTipsText(this.GetText(LevelLockedText));
        return true;
    }

    private void ChangePanel(string? openName, object? payload, string? removeName, string? saveName, int type)
    {
        DispatchMethod.dispatchEvent(removeName);
        DispatchMethod.dispatchEvent(openName, payload);
        if (saveName != null) panelList.Push((saveName, type));
    }

    // Sets what the opening screen reads: its page, its shop, its kind of fight.
    private static void Prepare(int type)
    {
        if (type is 3 or 4) ReadEntity.chapter_choose = ReadEntity.getLastOpenLevel() >= 5 ? 2 : 1;
        if (type == 32) MercenaryIntensify.m_PanelType = MercenaryIntensify.MercenaryIntensifyType.MercenaryUpgrade;
        if (type is 7 or 8 or 12)
            HeroPanel.m_curPage = type switch { 8 => HeroPanel.HeroPage.Inlay, 12 => HeroPanel.HeroPage.Intensify, _ => HeroPanel.HeroPage.Equip };
        if (type == 28) GameData.fightType = FightType.PVE;
        if (type is 2 or 15) ShopModuleVo.Instance.shopType = type == 2 ? ShopType.Food : ShopType.Arear;
        if (type is 16 or 17)
            VipPanel.vipPanelType = type == 16 ? VipPanel.VipPanelType.VipPrivilegePage : VipPanel.VipPanelType.VipRechargePage;
    }

    private static string? TemplateOf(int type) => type switch
    {
        10 => "ResetPowerView@01",
        11 => "ResetGoldView@01",
        HomeViewType => HomeView.Template,
        _ => null,
    };

    private string OpenEventOf(int type) => type switch
    {
        1 => ItemsEvents.OPEN_BAG_VIEW,
        2 or 15 => EconomyEvents.Shop_MODEL_ADD,
        3 or 4 or LevelJumpView or 28 or 31 => CoreEvents.LEVEL_SELECT_ADD,
        5 => ArmyEvents.Extract_MODEL_ADD,
        6 or 32 => ArmyEvents.OPEN_MERCENARY_VIEW,
        7 or 8 or 12 => HeroRoomEvents.HERO_SELECT_MODEL_ADD,
        9 => CompetitionEvents.ARENA_MODEL_ADD,
        13 or 26 => EquipmentEvents.RIZIZ_MODEL_ADD,
        16 or 17 => EconomyEvents.VIP_MODEL_ADD,
        18 => CompetitionEvents.Ranking_MODEL_ADD,
        19 => EconomyEvents.ADD_TASK_VIEW,
        21 => EconomyEvents.OPEN_SIGNIN_VIEW,
        22 => SocialEvents.FRIEND_MODEL_ADD,
        23 => SocialEvents.MAIL_MODEL_ADD,
        24 => SocialEvents.ChatSystem_MODEL_ADD,
        25 => EconomyEvents.Gift_MODEL_ADD,
        LineUpView => ArmyEvents.Add_BattleQueueModel,
        29 => GuildEvents.Family_MODEL_ADD,
        30 => CompetitionEvents.Expedition_MODEL_ADD,
        53 => CampaignEvents.HangUpModule_add,
        PartnerDrawView => UiEvents.CC_ChangeToggleUI,
        _ => doors.GetValueOrDefault(type, ""),
    };

    /// <summary>The row of the open-function table that unlocks the view.</summary>
    public static int? OpenFunctionOf(int type) => type switch
    {
        1 => 125,
        2 => 49,
        5 => 44,
        6 => 48,
        7 or 8 or 12 => 47,
        9 => 51,
        13 or 26 or HomeViewType => 53,
        19 => 46,
        25 => 50,
        LineUpView => 45,
        29 => 97,
        30 => 98,
        31 => 126,
        53 => 127,
        PartnerDrawView => 58,
        _ => Instance.doors.ContainsKey(type) ? type : null,
    };
}
