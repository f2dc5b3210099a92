namespace Lantern.Game.Features.Army;

/// <summary>The formation: who stands in the five places. Nothing reaches the server before the player confirms.</summary>
public partial class BattleQueueView : UIBaseView
{
    public const string PATH = "BattleQueueView@1";

    private const int FullText = 30008, SoldiersFullText = 30033, RoomLeftText = 30011, TimeLeftText = 310004;

    [Bound] public BattleQueueList m_ListNPC = null!, m_ListHero = null!;
    [Bound] public List<Toggle> m_UIToggles = [];
    [Bound] public Toggle m_CheckBoxRecommend = null!;
    [Bound] public Label m_LabelJustice = null!, m_LabelHope = null!, m_LabelBrave = null!, m_timeLeft = null!;
    [Bound] public Picture m_IconBigSkill = null!, m_Quality = null!;
    [Bound] public Node m_book = null!;

    private BattleQueueListType m_ListType = BattleQueueListType.NPC;

    // Nothing has been sent yet: closing the screen drops the edits.
    private bool m_IsResetData = true;

    // Whether the line-up was changed here, and whether the automatic order was on at first: dragging switches it off.
    private bool _isEdited, _wasRecommended;

    public BattleQueueView() => m_UIBaseType = UIBaseType.PartnerResonanceBindPanel;

    /// <summary>A defeated army may be rearranged before it is revived, so this screen can be open when the fight ends.</summary>
    public override bool ClosesWithTheFight => true;

    private static BattleQueueVo Store => BattleQueueVo.Instance;

    // In a duel or a relayed fight no further pages are offered: they would stay open if the fight ended meanwhile.
    private static bool MayLeadOn => !Store.isFriendPK && !GameData.IsInRelayedFight;

    [Op] public void OnClickNPCBtn() => ShowList(BattleQueueListType.NPC);

    [Op] public void OnClickHeroBtn() => ShowList(BattleQueueListType.Hero);

    [Op]
    public void OnRecommendBtn()
    {
        Store.SetLocalRecommend(!Store.IsRecommend);
        SetCheckBoxState();
        if (Store.IsRecommend) SetRecommendSortTweenPosition();
    }

    [Op] public void OpenTeamAttributeTotalView() =>
        DispatchMethod.dispatchEvent(ArmyEvents.ADD_BATTLEQUEUE_CHILD_VIEW, TeamAttributeTotalView.PATH);

    [Op] public void OpenMaxSkillView() => DispatchMethod.dispatchEvent(ArmyEvents.ADD_BATTLEQUEUE_CHILD_VIEW, SpecialSkillView.PATH);

    [Op]
    public void OpenIllustratedHandbookView() =>
        ModulesManager.Instance.OpenPanel(ArmyEvents.Add_IllustratedhandbookView);

    [Op]
    public void OnConfirm()
    {
        var waiting = Enum.GetValues<BattleQueueListType>().SelectMany(Store.GetBattleQueueListVO).Any(CanJoin);
        if (waiting && Store.FightEphemeralDataCount < Store.GetQueueLimit().Quantity)
        {
            var question = Tips.CreateTipsBox(OnConfirmBattleQueue, this.GetText(RoomLeftText));
            onDestory += _ => CommonTool.Destroy(question.Node);
        }
        else OnConfirmBattleQueue();
    }

    [Op]
    public override void OnClose()
    {
        if (Store.isFriendPK) AskToLeave();
        else ModulesManager.Instance.ClosePanel(ArmyEvents.Remove_BattleQueueView, "");
    }

    public override void OnInFront() => Store.CS_GetBattleQueueData();

    protected override void OnInit()
    {
        Listen(ArmyEvents.Update_BattleQueueData, _ => OnceLetGo(ShowAll));
        Listen(ArmyEvents.Update_BigSkillData, _ => InitBigSkill());
        Listen(BattleUiEvents.CC_GetUpTime, seconds => m_timeLeft.Text = $"{this.GetText(TimeLeftText)} {seconds}");
        Listen(BattleUiEvents.UpdateQuality, quality => m_Quality.Name = SkillItem.FrameOf((int)quality!));
        _wasRecommended = Store.IsRecommend;
        m_book.Shown = MayLeadOn;
        if (Store.isFriendPK) PrepareDuel();
        else Listen(ArmyEvents.UpdateQueuePosEnd, _ => OnClose());
        m_ListNPC.Init(row => MakeListItem(BattleQueueNPCItem.ITEM_PATH_1, row));
        m_ListHero.Init(row => MakeListItem(BattleQueueHeroItem.ITEM_PATH_1, row));
        InitUI();
        Store.CS_GetBattleQueueData();
    }

    protected override void OnGone()
    {
        base.OnGone();
        if (!m_IsResetData) return;
        Store.UndoFightEphemeralData();
        Store.SetLocalRecommend(_wasRecommended);
    }

    /// <summary>Several soldiers of one kind may join, but each hero only once.</summary>
    private static bool CanJoin(BattleQueueBaseVO unit) =>
        !Store.FightEphemeralData.Any(placed => placed == unit || (unit.isHero && placed.sID == unit.sID));

    private BattleQueueItemBase MakeListItem(string template, Node row)
    {
        var card = GoodsLook.Make<BattleQueueItemBase>(template, row);
        (card.ViewType, card.onTap) = (BattleQueueItemViewType.BattleQueue, OnClickUpBattle);
        if (MayLeadOn) card.LetHold();
        return card;
    }

    private void InitUI()
    {
        Store.UndoFightEphemeralData();
        ShowAll();
    }

    private void ShowAll()
    {
        SetMiddleList(stay: true);
        InitFightList();
        SetCheckBoxState();
        InitBigSkill();
    }

    private void ShowList(BattleQueueListType type)
    {
        m_ListType = type;
        SetMiddleList(stay: false);
    }

    private void SetMiddleList(bool stay)
    {
        var isNPC = m_ListType == BattleQueueListType.NPC;
        (m_ListNPC.Node.Shown, m_ListHero.Node.Shown) = (isNPC, !isNPC);
        m_UIToggles[isNPC ? 0 : 1].Set(true, tell: false);
        RefreshList(stay);
    }

    private void RefreshList(bool stay) =>
        (m_ListType == BattleQueueListType.NPC ? m_ListNPC : m_ListHero).Show(Store.GetBattleQueueListVO(m_ListType), stay);

    private void SetCheckBoxState() => m_CheckBoxRecommend.Set(Store.IsRecommend, tell: false);

    private void InitBigSkill()
    {
        var ultimate = Store.m_BigSkillID == 0 ? null : SkillSystem.getInstance.getSkillDBNodeBySkillId(Store.m_BigSkillID);
        (m_IconBigSkill.Name, m_Quality.Name) = ($"{ultimate?.IconId}", OwnLineUp.FrameOf(Store.m_BigSkillID));
    }

    /// <summary>Shows the justice, hope and courage of the edited line-up.</summary>
    private void InitTeamAttrInfo()
    {
        var totals = Store.GetTeamAttributesValue();
        foreach (var (part, label) in new[] { m_LabelJustice, m_LabelHope, m_LabelBrave }.Index())
            label.Text = $"{this.GetText(TeamAttributeTotalView.VirtuesText, part)} {totals[part]}";
    }

    private void OnClickUpBattle(BattleQueueItemBase card)
    {
        var unit = card.m_BQBaseVO!;
        if (Store.IsInFightVo(unit.ID))
        {
            OnClickDownBattle(card);
            return;
        }
        int? refusal = Store.FightEphemeralDataCount >= Store.GetQueueLimit().Quantity ? FullText
            : !CanJoin(unit) ? BattleQueueVo.NotOnCallText
            : !unit.isHero && Store.IsMercenaryToMaxLimit ? SoldiersFullText : null;
        if (refusal != null) this.CreateTipsText(refusal.Value);
        else SetUpBattleState(unit, card.Node.WorldPosition);
    }

    private void OnClickDownBattle(BattleQueueItemBase card)
    {
        if (card.m_BQBaseVO!.IsOwnFigure) this.CreateTipsText(BattleQueueVo.NoDrummerText);
        else SetDownBattleState(card.m_BQBaseVO);
    }

    private void OnConfirmBattleQueue()
    {
        if (!Store.IsHeroToMaxLimit)
        {
            this.CreateTipsText(BattleQueueVo.NoDrummerText);
            return;
        }
        Store.CS_UpdateArenaPos();
        m_IsResetData = false;
    }
}
