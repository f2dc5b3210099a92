namespace Lantern.Game.Features.Partners;

/// <summary>The stage of the draw. Its chest rattles, springs open, and shines in the colour of the best card inside.</summary>
public class PickCardPanel : UIBaseView
{
    public const float EffectSeconds = 1.5f;

    // The counter to the next Flame partner would tell what the cards are, so it changes only when they have come over it.
    private const float CounterSeconds = EffectSeconds + 0.5f;

    private const int TodayText = 11000062, FirstDrawsText = 11000124, PromiseText = 11000125, RulesText = 11521413;

    [Bound] public Puppet chest = null!;
    [Bound] public Picture chestLight = null!, tipsBG = null!;
    [Bound] public Particles sparks = null!;
    [Bound] public Label labelTips = null!, labelToday = null!, labelGems = null!, labelTickets = null!;
    [Bound] public ItemIcon costOne = null!, costTen = null!;
    [Bound] public Toggle toggleSkip = null!;

    /// <summary>The Return key as a shortcut for a single draw; only while that is free, so that the key never spends anything.</summary>
    [Bound] public Node freeKey = null!;

    private bool _hidesCounter;

    public override bool CoversTheCity => true;

    public PickCardPanel() => m_UIBaseType = UIBaseType.PickCardView;

    private static PickCardVo Vo => PickCardVo.Instance;

    public static int ConvertQuality(int quality) => PickCardModule.ConvertQuality(quality);

    /// <summary>Shows the price of a draw, in red when it cannot be paid; the icon of a free one is hidden.</summary>
    public static void RefreshMaterialItem(ItemIcon icon, bool isOne, string colour)
    {
        if (Vo.PickCardInfoRet.CurrentPool == null) return;
        var price = PickCardModule.PriceOf(new PickCardRequestArgs(isOne));
        icon.Node.Shown = price != null;
        if (price is not { } cost) return;
        icon.InitMaterialItem(cost.id, cost.num, colour);
        icon.labelCount?.Text = $"[{(cost.isEnough ? colour : Till.Lacking)}]X{CommonFunction.ChangeNumber(cost.num)}[-]";
    }

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.PickCardPanel);
    [Op] public void OnClickOne() => PickCardView.AskAndPickCard(isOne: true);
    [Op] public void OnClickTen() => PickCardView.AskAndPickCard(isOne: false);
    [Op] public void OnClickInfo() => UIManager.Instance.OpenPanel(UIConfig.PickCardPreviewPanel);
    [Op] public void OnClickRules() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RulesText);
    [Op] public void OnSkipChanged() => Vo.isSkipAnimation = toggleSkip.Value;
    [Op] public void OnLidOpens() => sparks.Node.Shown = true;

    protected override void RegistEvent()
    {
        Listen(PartnersEvents.CC_REFRESH_PICKCARD_INFO, _ => RefreshPanel());
        Listen(PartnersEvents.CC_PICKCARD_RET, _ => OnPickCardRet());
        Listen(PropIDType.PLAYER_MONEY, _ => RefreshPickCardCost());
        Listen(ItemsEvents.CC_BAG_UPDATE_DATA, _ => RefreshPickCardCost());
    }

    protected override void RemoveEvent() => UIManager.Instance.ClosePanel(PickCardMaskPanel.Path);

    protected override void OnInit()
    {
        toggleSkip.Set(Vo.isSkipAnimation, tell: false);
        RefreshPanel();
    }

    private void RefreshPanel()
    {
        if (Vo.PickCardInfoRet.CurrentPool is not { } pool)
        {
            Log.Write(Log.Error, "Unknown error，卡池信息为空");
            return;
        }
        RefreshPickCardCost();
        if (_hidesCounter) return;
        labelTips.Text = pool.poolID == PickCardModule.CommonPoolId
            ? this.GetText(PromiseText, 0, pool.MinimumNumber)
            : this.GetText(FirstDrawsText, pool.poolID == PickCardModule.FirstTenPoolId ? 1 : 0);
        tipsBG.Width = labelTips.TextWidth + 55;
        var cap = ConfigManager.Instance.GetConfigureNodeByName("everydayPickCardNum")?.parameter;
        labelToday.Text = this.GetText(TodayText, 0, Vo.PickCardInfoRet.todayPickNum, cap);
    }

    private void RefreshPickCardCost()
    {
        var ticket = CommonTool.getSplitByItemInfo(ConfigManager.Instance.GetPickCardDBNode(PickCardModule.CommonPoolId)!.oneCastItem, "|");
        labelGems.Text = CommonFunction.ChangeNumber(BagVo.Instance.GetGoodsNum(GoodsID.Diamond));
        labelTickets.Text = this.GetNumberText(BagVo.Instance.GetGoodsNum(ticket.id));
        RefreshMaterialItem(costOne, true, "FFF0CF");
        RefreshMaterialItem(costTen, false, "FFF0CF");
        freeKey.Shown = !costOne.Node.Shown;
    }

    private void OnPickCardRet()
    {
        _hidesCounter = true;
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(ShowCounter, Node, CounterSeconds);
        var result = Vo.PickCardRet;
        if (Vo.isSkipAnimation || result.retCode != PickCardRetResult.Success || result.poolID == PickCardModule.PlayerChoosePoolId) return;
        var best = result.pickCardData.Select(card => PartnerInfo.Preview(card.heroId).qualqtyID).DefaultIfEmpty().Max();
        chestLight.Name = RewardLight.Of(best - PickCardModule.PlainQuality + 1);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "Gacha_trigger_01_001");
        UIManager.Instance.OpenPanel(PickCardMaskPanel.Path);
        chest.Play("start");
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(CloseChest, Node, EffectSeconds);
    }

    private void ShowCounter()
    {
        _hidesCounter = false;
        RefreshPanel();
    }

    private void CloseChest()
    {
        UIManager.Instance.ClosePanel(PickCardMaskPanel.Path);
        sparks.Node.Shown = false;
        chest.Play("idle", blend: 0.4f);
    }
}
