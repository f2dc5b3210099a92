using static Lantern.Game.Features.HeroRoom.HeroRoomEvents;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>Opens the dressing room, and exchanges its messages with the server.</summary>
public partial class HeroSelectModule : ModuleBase
{
    // The id of its row. It is not looked up: when modules are made, the tables are not read yet, since an update may bring others.
    private const int Feature = 47;
    private const int ResultText = 120004, TooLittleExperience = 2, Brighter = 3, NoWick = 4, NewWick = 5;

    /// <summary>The lamps as texts, for the older inlay view: it reads the stars from one list and the stones from the other.</summary>
    [Lasts(One.Login)] public readonly List<EquipVo> vo0 = [], vo1 = [];

    private readonly HeroViewModel _room = new();

    private static HeroSelectVo Store => HeroSelectVo.Instance;

    public override void addEvents()
    {
        Listen(HERO_SELECT_MODEL_ADD, addHeroSelectModel);
        ModulesManager.Instance.AddPages(HERO_SELECT_MODEL_ADD, page => HeroPanel.m_curPage = Enum.Parse<HeroPanel.HeroPage>(page));
        Listen(HERO_SELECT_MODEL_REMOVE, removeHeroSelectModel);
        ListenFor<int>(ItemsEvents.CC_WEAR_AT, place => HeroEquipPage.equipSoltPos = place);
        Listen(ITEM_SC_LOADALLEQUIPSLOT, SetEquipSlotInfo);
        Listen(ITEM_CS_INSTALL, On_ITEM_CS_UNINSTALL);
        Listen(ITEM_CS_UNINSTALL, On_ITEM_CS_UNINSTALL);
        Listen(ITEM_SC_INSTALL_Ret, On_ITEM_SC_INSTALL_Ret);
        Listen(ITEM_SC_UNINSTALL_Ret, On_ITEM_SC_UNINSTALL_Ret);
        Listen(ITEM_CS_EQUIPSLOTSTRENGTH, On_ITEM_CS_EQUIPSLOTSTRENGTH);
        OnPush(ITEM_SC_EQUIPSLOTSTRENGTH_RET, On_ITEM_SC_EQUIPSLOTSTRENGTH_RET);
        Listen(ITEM_CS_EQUIPSLOTPROMOTE, On_ITEM_CS_EQUIPSLOTPROMOTE);
        OnPush(ITEM_SC_EQUIPSLOTPROMOTE_RET, On_ITEM_SC_EQUIPSLOTPROMOTE_RET);
        Listen(ITEM_CS_EQUIPSLOTINLAY, On_ITEM_CS_EQUIPSLOTINLAY);
        OnPush(ITEM_SC_EQUIPSLOTINLAY_RET, On_ITEM_SC_EQUIPSLOTINLAY_RET);
        OnPush(ITEM_SC_USEGIFT_Ret, On_ITEM_SC_USEGIFT_Ret);
        ListenToCompanion();
        Badge(RedPointType.MirrorLampEntry,
            _ => HeroInstenceBottom.PlainFood is var food && OpenLamps.Any(slot => HeroInstenceBottom.CanGrow(slot, food)));
        Badge(RedPointType.MirrorStoneEntry, _ => OpenLamps.Any(HeroInlayPage.HasStoneFor));
        Badge(Feature, () => RedPointManager.IsLit(RedPointType.MirrorLampEntry, RedPointType.MirrorStoneEntry));
    }

    private static IEnumerable<HeroEquipSlotInfo> OpenLamps => LockFunction.Instance.IsLock(nameof(HeroSelectModule)) ? []
        : Store.equipSlotInfos.Where(slot => !LockFunction.Instance.IsLock(HeroEquipSlotInfo.LockOf(slot.slotIndex)));

    // If the camp opens the room, it names the hero to begin with.
    private void addHeroSelectModel(object? payload)
    {
        if (payload is HeroModelVo { campid: 0 } picked)
            HeroEquipPage.selectBattleQueueHeroVO = BattleQueueVo.Instance.HeroDateList.ElementAtOrDefault(picked.campindex);
        _room.OpenView();
    }

    private void removeHeroSelectModel(object? _) => _room.CloseView();

    private void SetEquipSlotInfo(object? payload)
    {
        Store.InitSlotInfo(payload);
        Store.eaten.Clear();                            // a server that was started anew will not answer what was asked before
        NoteLamps();
    }

    /// <summary>Copies the lamps, as they are now, into the two lists.</summary>
    public void NoteLamps()
    {
        foreach (var list in new[] { vo0, vo1 })
        {
            list.Clear();
            list.AddRange(Store.equipSlotInfos.Select(slot => new EquipVo
            {
                slotIndex = $"{slot.slotIndex}", exp = $"{slot.strenthExp}", strengthLevel = $"{slot.strenthLevel}",
                starLevel = $"{slot.starLevel}", inlayGemID1 = $"{slot.inlayStoneOne}", inlayGemID2 = $"{slot.inlayStoneTwo}",
            }));
        }
    }

    // What is worn is taken off, anything else put on.
    private static void On_ITEM_CS_UNINSTALL(object? payload)
    {
        if (payload is not EquipVO piece) return;
        if (piece.IsWorn) RoleManager.Request(ITEM_CS_UNINSTALL, piece.equipSlotID);
        else RoleManager.Request(ITEM_CS_INSTALL, 1, piece.goodsID, piece.UUID, piece.equipSlotID);
    }

    private static void On_ITEM_SC_INSTALL_Ret(object? _) => DispatchMethod.dispatchEvent(slots_equip_update_info);

    private static void On_ITEM_SC_UNINSTALL_Ret(object? _) => DispatchMethod.dispatchEvent(slots_equip_update_info);

    private static void On_ITEM_CS_EQUIPSLOTSTRENGTH(object? payload)
    {
        if (payload is not HeroEquipSlotInfo slot) return;
        Store.eaten.UnionWith(Store.strenthList.Select(piece => piece.UUID));
        RoleManager.Request(ITEM_CS_EQUIPSLOTSTRENGTH,
            [slot.slotIndex, Store.strenthList.Count, .. Store.strenthList.SelectMany(piece => new object[] { piece.UUID, 1 })]);
    }

    private void On_ITEM_SC_EQUIPSLOTSTRENGTH_RET(Reply reply)
    {
        if (reply.Text(0) == "0")
        {
            Store.eaten.Clear();
            // On a slow line another lamp may be chosen by now, whose food was listed without these pieces.
            if (Store.strenthList.Count == 0) DispatchMethod.dispatchEvent(UI_RESET_INSTENCE_DATA);
            this.CreateTipsText(ResultText, TooLittleExperience);
            return;
        }
        this.CreateTipsText(ResultText, Brighter);
        var slot = Store.equipSlotInfos.ElementAtOrDefault(reply.Int(1) - 1);
        if (slot != null)
        {
            if (slot.strenthLevel < reply.Int(2)) DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.StrengthenWon);
            (slot.strenthLevel, slot.strenthExp, slot.starLevel) = (reply.Int(2), reply.Int(3), reply.Int(4));
        }
        if (slot == Store.curSlotInfo) Store.ClearStrenthSlotList();
        DispatchMethod.dispatchEvent(UI_RESET_INSTENCE_DATA, slot);
        DispatchMethod.dispatchEvent(UI_RESET_INSTENCE_EXP_DATA);
    }

    private static void On_ITEM_CS_EQUIPSLOTPROMOTE(object? payload)
    {
        if (payload is not HeroEquipSlotInfo slot) return;
        if (ConfigManager.Instance.GetEquipPromoteDBNode(HeroSelectVo.Joined(slot.slotIndex, slot.strenthLevel)) is not { } row) return;
        RoleManager.Request(ITEM_CS_EQUIPSLOTPROMOTE,
            [slot.slotIndex, row.GetNeedMatTypeNum(),
                .. row.GetGoodsList().SelectMany(goods => new object[] { goods.goodsID, goods.goodsNum })]);
    }

    private void On_ITEM_SC_EQUIPSLOTPROMOTE_RET(Reply reply)
    {
        this.CreateTipsText(ResultText, reply.Int(0) == 0 ? NoWick : NewWick);
        if (reply.Int(0) == 0) return;
        var slot = Store.equipSlotInfos.ElementAtOrDefault(reply.Int(1) - 1);
        slot?.starLevel = reply.Int(2);
        DispatchMethod.dispatchEvent(UI_RESET_INSTENCE_DATA, slot);
        DispatchMethod.dispatchEvent(UI_RESET_INSTENCE_EXP_DATA);
    }

    // The page hands over the whole body, the player's id first.
    private static void On_ITEM_CS_EQUIPSLOTINLAY(object? payload)
    {
        if (payload is List<object> body) DispatchMethod.dispatchEvent(ITEM_CS_EQUIPSLOTINLAY, new MyEventParam(body, "8"), true);
    }

    // The answer names the lamp and the place, because the player may have turned to others in the meantime.
    private static void On_ITEM_SC_EQUIPSLOTINLAY_RET(Reply reply)
    {
        if (reply.Int(0) == 0 || Store.equipSlotInfos.ElementAtOrDefault(reply.Int(2) - 1) is not { } slot) return;
        if (reply.Int(3) == 1) slot.inlayStoneOne = reply.Int(1);
        else slot.inlayStoneTwo = reply.Int(1);
        DispatchMethod.dispatchEvent(UI_RESET_INLAY_DATA);
    }

    // "{id,count,id,count}"
    private static void On_ITEM_SC_USEGIFT_Ret(Reply reply)
    {
        if (reply.Count == 0) return;
        MyDebug.Log("奖励提示" + reply.Text(0));
        var numbers = (CommonTool.getSplitByInt(reply.Text(0).Trim('{', '}'), ",") ?? []).Chunk(2).Where(pair => pair.Length == 2);
        var rewards = numbers.GroupBy(pair => pair[0]).Select(same => new ItemInfo(same.Key, same.Sum(pair => pair[1]))).ToList();
        if (rewards.Count > 0) CommonRewardsPanel.OpenPanel(rewards);
    }
}
