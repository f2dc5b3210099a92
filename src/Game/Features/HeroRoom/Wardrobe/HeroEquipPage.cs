using static Lantern.Game.Features.HeroRoom.HeroRoomEvents;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>The wardrobe: a hero before the mirror, the six pieces that the lamps light up, and what could be worn instead.</summary>
public class HeroEquipPage : UIBasePanel
{
    private const float ModelWait = 0.1f;
    private const int LinesInView = 3;

    /// <summary>The slot that the page opens with, from 1; 0 for none.</summary>
    [Lasts(One.Login)] public static int equipSoltPos;

    /// <summary>The hero that the page opens with, and then the one that the player has turned to.</summary>
    [Lasts(One.Login)] public static BattleQueueBaseVO? selectBattleQueueHeroVO;

    /// <summary>All but the hero, who stays before the mirror while another page is shown.</summary>
    [Bound] public Node m_Page = null!;

    [Bound] public HeroDetailInfo m_HeroDetail = null!;
    [Bound] public HeroEquipList m_HeroEquipList = null!;
    [Bound] public HeroEquipDetail m_equipDetail = null!;
    [Bound] public Scroller m_UICenterOnChild = null!;
    [Bound] public Grid m_UITable = null!;
    [Bound] public Node m_ModelTransform = null!;
    [Bound] public Label m_fightNumber = null!, m_heroName = null!, m_heroExpTf = null!, m_LabelLevel = null!;
    [Bound] public Slider m_UISliderExp = null!;
    [Bound] public Picture m_profession = null!;
    [Bound] public List<HeroEquipSlot> m_equipSlots = [];

    public List<BattleQueueHeroVO> heroDateList = [];
    public readonly List<HeroItem> m_HeroItemList = [];
    public HeroItem? m_ClickItem;
    public BattleQueueHeroVO? heroVo;
    public Node? m_heroModel;
    public string m_ModelPath = "";

    private static HeroSelectVo Store => HeroSelectVo.Instance;

    private int LastLine => (m_HeroItemList.Count + m_UITable.PerLine - 1) / m_UITable.PerLine;

    /// <summary>Marks the hero that was asked for, or else the first.</summary>
    public void ResetUITable()
    {
        m_UITable.LayOut();
        SetSelectItem(selectBattleQueueHeroVO == null ? 0 : heroDateList.FindIndex(unit => unit.ID == selectBattleQueueHeroVO.ID));
        InitSlots();
    }

    public void SetSelectItem(int index)
    {
        if (m_HeroItemList.Count == 0) return;
        m_ClickItem = m_HeroItemList[Math.Clamp(index, 0, m_HeroItemList.Count - 1)];
        m_ClickItem.SetSelectState(true);
        m_UICenterOnChild.ToStart();
        m_UICenterOnChild.MoveBy(new Vector2(0,
            Math.Clamp(index / m_UITable.PerLine - 1, 0, Math.Max(LastLine - LinesInView, 0)) * m_UITable.Cell.Y));
        InitInfo(m_ClickItem.m_BQBaseVO);
    }

    /// <summary>Shows what the other pages may have changed.</summary>
    public void Refresh()
    {
        UpdateSlots();
        ResetEquipList();
    }

    public void ResetEquipList()
    {
        if (m_HeroEquipList.Node.Shown) m_HeroEquipList.ResetEquipList();
    }

    /// <summary>Shows what could be worn in a slot, in place of the hero's page.</summary>
    public void OpenEquipList(HeroEquipSlot slot)
    {
        (m_HeroDetail.Node.Shown, m_HeroEquipList.Node.Shown) = (false, true);
        m_HeroEquipList.ResetEquipList(slot.m_SlotInfo);
    }

    [Op] public void OnClickLeft() => Step(-1);
    [Op] public void OnClickRight() => Step(1);

    [Op]
    public void OnClickJudge()
    {
        if (heroVo?.monsterDBNode is { } row) AppraiseVO.Instance.OpenAppraiseModel(row.evaluate, AppraiseVO.AppraiseType.Hero);
    }

    protected override void RegistEvent()
    {
        Listen(UI_SHOW_HERO_INFO, _ => ShowHeroInfo());
        Listen(slots_equip_update_info, _ => UpdateSlotsInfo());
        Listen(UI_RESET_INSTENCE_EXP_DATA, _ => ResetPower());
        Listen(UI_RESET_INLAY_DATA, _ => ResetPower());
        Listen(PropIDType.ROLE_LEVEL, _ => OnLevelUpdate());
        Listen(ArmyEvents.UI_RESET_FIGHT, _ => ShowArmy());
        Listen(ArmyEvents.UpdateSingleData, _ => ShowArmy());
    }

    protected override void OnInit()
    {
        m_HeroEquipList.m_equipDetail = m_equipDetail;
        (m_equipDetail.m_heroScroll, m_equipDetail.m_equipScroll) = (m_UICenterOnChild, m_HeroEquipList.m_scrollView);
        foreach (var slot in m_equipSlots) slot.onTap = _ => OnClickEquipSlots(slot);
        InitHeroList();
        InitSlots();
        ResetPower();
    }

    protected override void OnGone()
    {
        base.OnGone();
        (equipSoltPos, selectBattleQueueHeroVO) = (0, null);
    }

    private void InitHeroList()
    {
        foreach (var old in m_HeroItemList) old.Node.Destroy();
        m_HeroItemList.Clear();
        heroDateList = BattleQueueVo.Instance.HeroDateList;
        foreach (var (index, hero) in heroDateList.Index())
        {
            var item = GoodsLook.Make<HeroItem>(HeroItem.ITEM_PATH, m_UITable.Node);
            item.SetDate(hero, index);
            item.onTap = _ => OnClickHeroItem(item);
            m_HeroItemList.Add(item);
        }
        ResetUITable();
    }

    private void InitInfo(BattleQueueBaseVO? unit)
    {
        heroVo = unit as BattleQueueHeroVO;
        if (heroVo != null)
        {
            SetLables();
            ShowHeroInfo();
            Cancel(SetModel);
            Later(SetModel, ModelWait);
        }
        SetHeroExp();
    }

    private void SetLables()
    {
        m_heroName.Text = $"[b]{heroVo!.Name}[/b]";
        m_profession.Name = heroVo.monsterDBNode!.vocationTypeName;
        UpdataLevel();
        UpdataPower();
    }

    private void UpdataLevel() => m_LabelLevel.Text = $"[b][FFE49A]Lv{RoleManager.Instance.GetLevel()}[/b][-]";

    private void UpdataPower() => m_fightNumber.Text = $"[b][FFE49A]{CommonFunction.ChangeNumber(heroVo?.power ?? 0)}[/b][-]";

    private void ShowArmy()
    {
        // The page opens with the heroes that were known; others may have joined since.
        if (!BattleQueueVo.Instance.HeroDateList.ToHashSet().SetEquals(heroDateList))
        {
            selectBattleQueueHeroVO ??= heroVo;
            InitHeroList();
        }
        foreach (var card in m_HeroItemList) card.UpdateUI();
        UpdataPower();
    }

    // The lamps and stones make the whole army stronger, so all units are asked for.
    private void ResetPower()
    {
        UpdataPower();
        BattleQueueVo.Instance.CS_GetBattleQueueData();
    }

    private void OnLevelUpdate()
    {
        UpdataLevel();
        SetHeroExp();
    }

    private void SetHeroExp()
    {
        if (Store.GetLevelPlayerNode(Math.Max(RoleManager.Instance.GetLevel(), 1)) is not { exp: > 0 } row) return;
        var exp = RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_EXP);
        (m_heroExpTf.Text, m_UISliderExp.Value) = SoulMasterVo.Instance.LevelUpExp == null ? ("", 1)
            : ($"{CommonFunction.ChangeNumber(exp)}/{CommonFunction.ChangeNumber(row.exp)}", (float)exp / row.exp);
    }

    private void InitSlots()
    {
        foreach (var (slot, info) in m_equipSlots.Zip(Store.equipSlotInfos))
        {
            slot.SetData(info);
            if (equipSoltPos == info.slotIndex) slot.OnClick();
        }
        NoteWorn();
    }

    private void UpdateSlots()
    {
        foreach (var slot in m_equipSlots) slot.UpdateData();
        NoteWorn();
    }

    private void UpdateSlotsInfo()
    {
        UpdateSlots();
        m_HeroEquipList.Fill();
        ResetPower();
    }

    private void NoteWorn()
    {
        Store.SoltPosDic.Clear();
        foreach (var piece in Store.equipSlotInfos.Select(slot => slot.equipVo?.m_EquipDBNode).OfType<EquipDBNode>())
            Store.SoltPosDic[piece.PlaceType] = piece;
    }

    private void OnClickEquipSlots(HeroEquipSlot slot)
    {
        if (!LockFunction.Instance.IsLock(slot.slotName)) OpenEquipList(slot);
    }

    private void ShowHeroInfo()
    {
        m_HeroDetail.SetData(heroVo);
        (m_HeroDetail.Node.Shown, m_HeroEquipList.Node.Shown) = (true, false);
    }

    private void OnClickHeroItem(HeroItem item)
    {
        m_ClickItem = item;
        item.SetSelectState(true);
        selectBattleQueueHeroVO = item.m_BQBaseVO;
        if (heroVo != item.m_BQBaseVO) InitInfo(item.m_BQBaseVO);
    }

    private void Step(int way)
    {
        if (m_ClickItem is not { } item || item.m_index + way < 0 || item.m_index + way >= m_HeroItemList.Count) return;
        SetSelectItem(item.m_index + way);
        selectBattleQueueHeroVO = heroVo;
    }

    // Replaces the figure before the mirror, unless it is the same.
    private void SetModel()
    {
        if (heroVo?.monsterDBNode is not { } row || CommonTool.getRoleResID(row.modelID) is var path && path == m_ModelPath) return;
        m_heroModel?.Destroy();
        (m_ModelPath, m_heroModel) = (path, Content.Make(path, m_ModelTransform));
        m_heroModel?.LayerAll(m_ModelTransform.Layer);
    }
}
