namespace Lantern.Game.Features.Partners;

/// <summary>The page of an owned partner, where it is raised and locked. Opened with true, it pages through the link slots.</summary>
public class PartnerInfoPanel : PartnerPage
{
    private const int BreakText = 11000037, LevelUpText = 11000038, HighestText = 11000040, AbovePlayerText = 11000042;
    private const int LockedText = 11000043, UnlockedText = 11000044, NoMoonstoneText = 11000047;
    private const float AnswerSeconds = 1;

    /// <summary>The seconds between two levels while the button is held.</summary>
    public float longPressDuration = 2;

    [Bound] public Node btnLock = null!, btnUnlock = null!, btnLevelUp = null!, btnBringAlong = null!;
    [Bound] public Node nodeLevelUpEnable = null!, nodeLevelUpDisable = null!, nodeStarUpEnable = null!, nodeStarUpDisable = null!;
    [Bound] public Label labelLevelUp = null!, labelLevelUpTips = null!;
    [Bound] public List<ItemIcon> levelUpItems = [];
    [Bound] public List<RedPointItem> badges = [];
    [Bound] public FloatingLines levelUpTips = null!;

    private bool _isFromLinkedPartner;

    // The last level that was asked for, and when.
    [Lasts(One.Login)] private static (int Slot, int Level, float At) _asked;

    public PartnerInfoPanel() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    private static LevelUpResonanceSlotResult CanLevelUp => PartnerBagModule.CanLevelUpSlot(Partner.slotPos);

    private UIButtonLongPressEvent Held => UIButtonLongPressEvent.Get(btnLevelUp);

    public static void Open(PartnerInfo partner, bool fromLinkSlot)
    {
        if (!partner.IsValid) return;
        Roster.CurrentPartner = partner;
        UIManager.Instance.OpenPanel(UIConfig.PartnerInfoPanel, fromLinkSlot);
    }

    public static void RefreshCostItems(List<ItemInfo> costs, List<ItemIcon> icons, Grid? grid, string colour, string lackingColour)
    {
        foreach (var (place, icon) in icons.Index())
        {
            icon.Node.Shown = place < costs.Count;
            if (icon.Node.Shown) icon.InitMaterialItem(costs[place].id, costs[place].num, colour, lackingColour);
        }
        grid?.LayOut();
    }

    /// <summary>Asks for the next level of the current partner's slot, and answers whether that was possible.</summary>
    public static bool OnConfirmLevelUp()
    {
        var result = CanLevelUp;
        if (result == LevelUpResonanceSlotResult.ItemNotEnough) TellWhatIsShort();
        if (result != LevelUpResonanceSlotResult.Success) return false;
        _asked = (Partner.slotPos, Partner.level, Now.Real);
        DispatchMethod.dispatchEvent(PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT, new LevelUpResonanceSlotParam(Partner.slotPos));
        return true;
    }

    public static int GetPartnerIndex(PartnerInfo partner, List<PartnerInfo> list) => list.FindIndex(other => other.UUID == partner.UUID);

    [Op]
    public override void OnClose()
    {
        UIManager.Instance.ClosePanel(UIConfig.PartnerInfoPanel);
        Roster.ClearFilter(true);
    }

    [Op]
    public void OnClickLevelUp()
    {
        var result = CanLevelUp;
        if (result == LevelUpResonanceSlotResult.ItemNotEnough) TellWhatIsShort();
        if (result == LevelUpResonanceSlotResult.Success && Partner.LevelRow() is { } row && Partner.LevelRow(1) is { } next)
        {
            // Until the server has answered the last tap, the next one does nothing: it might skip the question before a breakthrough.
            if ((Partner.slotPos, Partner.level) == (_asked.Slot, _asked.Level) && Now.Real < _asked.At + AnswerSeconds) return;
            if (!Matters(row, next) && OnConfirmLevelUp()) return;
            UIManager.Instance.OpenPanel(UIConfig.PartnerLevelUpConfirmPanel);
        }
        Held.OnPress(false);
    }

    [Op]
    public void OnClickBringAlong()
    {
        BattleViewUtility.BringAlong(Partner.UUID);
        RefreshPanel();
    }

    [Op]
    public void OnClickStarUp()
    {
        if (!PartnerStarUpPanel.CanBeTarget(Partner)) return;
        UIManager.Instance.ClosePanel(UIConfig.PartnerInfoPanel);
        UIManager.Instance.OpenPanel(UIConfig.PartnerStarUpPanel);
    }

    [Op]
    public void OnClickLock()
    {
        this.CreateTipsText(Partner.isLock ? UnlockedText : LockedText);
        DispatchMethod.dispatchEvent(PartnersEvents.CS_LOCK_PARTNER, new LockPartnerParam(Partner.UUID, !Partner.isLock));
    }

    protected override void RegistEvent()
    {
        Listen(PartnersEvents.CC_LEVEL_UP_RESONANCE_SLOT, OnLevelUp);
        foreach (var change in (string[])[PartnersEvents.CC_STAR_UP_PARTNER, PartnersEvents.CC_LOCK_PARTNER, PropIDType.PLAYER_GOLD])
            Listen(change, _ => RefreshPanel());
        (Held.onLongPress, Held.Pause) = (_ => OnClickLevelUp(), _ => longPressDuration);
    }

    protected override void OnInit()
    {
        _isFromLinkedPartner = _data is true;
        base.OnInit();
    }

    protected override void OnClickLastOrNext(int step)
    {
        var partners = Listed();
        if (partners.Count > 0) Roster.CurrentPartner = Beside(partners, GetPartnerIndex(Partner, partners), step);
    }

    protected override void RefreshPanel()
    {
        base.RefreshPanel();
        btnLast.Shown = btnNext.Shown = Listed().Exists(other => other.UUID != Partner.UUID);
        (btnLock.Shown, btnUnlock.Shown) = (Partner.isLock, !Partner.isLock);
        nodeStarUpEnable.Shown = Partner.StarRow is { nextStar: not 0 };
        nodeStarUpDisable.Shown = !nodeStarUpEnable.Shown;
        RefreshLevelUp();
        foreach (var badge in badges) badge.InitData(Partner.UUID);
    }

    // A level costs coins; a breakthrough takes a moonstone, too.
    private static void TellWhatIsShort()
    {
        var coins = Partner.LevelRow()?.CostConfigs.Find(cost => cost.id == GoodsID.Gold).num ?? 0;
        if (Till.Covers(PriceType.gold, coins)) Partner.CreateTipsText(NoMoonstoneText);
    }

    /// <summary>Whether a level breaks through or changes a skill. Such a level is confirmed before and celebrated after.</summary>
    private static bool Matters(PartnerLevelUpDBNode from, PartnerLevelUpDBNode to) => from.isBreakConfig
        || PartnerViewUtility.GetSkillChangedState(from.skillIds, to.skillIds, out _, out _) != PartnerSkillChangedState.None;

    /// <summary>The partners that the page leads through: those in the links, or all others.</summary>
    private List<PartnerInfo> Listed() => _isFromLinkedPartner
        ? [.. SoulMasterVo.Instance.linkedPartnerInfos.Select(link => Roster.GetPartnerInfo(link.UUID)).Where(one => one.IsValid)]
        : Roster.Bench();

    private void RefreshLevelUp()
    {
        var result = CanLevelUp;
        labelLevelUpTips.Text = result switch
        {
            LevelUpResonanceSlotResult.NotLinked => DisplayLanguage.Pick("未链接英灵无需升级", "Link this partner to give them the slot's level."),
            LevelUpResonanceSlotResult.MaxLevel => this.GetText(HighestText),
            LevelUpResonanceSlotResult.ExceedPlayerLevel => this.GetText(AbovePlayerText),
            _ => "",
        };
        nodeLevelUpDisable.Shown = labelLevelUpTips.Text != "";
        btnBringAlong.Shown = SoulMasterVo.Instance.CouldComeAlong(Partner.UUID);
        nodeLevelUpEnable.Shown = result is LevelUpResonanceSlotResult.Success or LevelUpResonanceSlotResult.ItemNotEnough;
        if (!nodeLevelUpEnable.Shown || Partner.LevelRow() is not { } row) return;
        labelLevelUp.SetText(row.isBreakConfig ? BreakText : LevelUpText);
        RefreshCostItems(row.CostConfigs, levelUpItems, null, "A6F5CB", Till.Lacking);
    }

    private void OnLevelUp(object? payload)
    {
        RefreshPanel();
        // On a slow line the page may have been turned since.
        if (payload is LevelUpResonanceSlotParam risen && risen.slotPos != Partner.slotPos) return;
        if (Partner.LevelRow(-1) is not { } former || Partner.LevelRow() is not { } row)
        {
            Log.Write(Log.Error, "GetPartnerLevelUpDBNode failed  " + Partner.GetLevelConfigID());
            return;
        }
        if (former.isBreakConfig) SDKDataManager.partner_levelbreak(Partner, former.CostConfigs);
        else SDKDataManager.partner_levelup(Partner, former.CostConfigs);

        if (Matters(former, row))
        {
            Held.OnPress(false);
            UIManager.Instance.OpenPanel(UIConfig.PartnerLevelUpSuccessPanel, asyncTask: true);
            return;
        }
        var gains = PartnerViewUtility.GetLevelUpAttrs(Partner);
        levelUpTips.Show(gains.ConvertAll(gain =>
            $"{this.GetText(gain.attrConfig!.attrNameID)} {PartnerAttrItem.GetValueStr(false, gain.isPercentage, gain.diffrence)}"));
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "partner_up_01_001");
    }
}
