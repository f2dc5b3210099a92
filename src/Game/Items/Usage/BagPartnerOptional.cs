namespace Lantern.Game.Items;

/// <summary>Opens gifts of the player's choice, with one pick for each gift. A single pick is made with a tap on the option.</summary>
public class BagPartnerOptional : GoodUsage
{
    public const int RowItemCount = 4;

    private const float HoldSeconds = 0.6f;
    private const int ChosenText = 11000010, EnoughText = 11001000, NoFewerText = 11001001, NoneText = 11500025, ClearedText = 11500026;

    [Bound] public Label m_LabelNumber = null!, holdHint = null!;
    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];

    /// <summary>The picks made, by option key.</summary>
    public readonly Dictionary<int, int> statistics = [];
    public readonly List<SelectItem> m_SelectItems = [];
    public List<KeyValuePair<int, GoodsVO>> m_OptionalDic = [];
    public int m_NeedNum;

    public int m_NeedSum => statistics.Values.Sum();

    public override void OnClickUseBtn()
    {
        if (m_NeedSum < 1)
        {
            Toast(NoneText);
            return;
        }
        m_GoodUse.selectData = statistics;
        GoOn(UIConfig.BagSecondSureView, GoodAbilityType.Optional, m_NeedSum);
        OnClickClose();
    }

    [Op]
    public void OnClickCancelBtn()
    {
        statistics.Clear();
        ShowPicks();
        Toast(ClearedText);
    }

    /// <summary>A tap on an option, when only one can be had.</summary>
    [Op]
    public void OnClickOption(GoodsVO goods)
    {
        statistics.Clear();
        statistics[m_OptionalDic.Find(option => option.Value == goods).Key] = 1;
        ShowPicks();
    }

    public void NumberChange(object? info)
    {
        if (info is not ItemInfo step) return;
        var picks = statistics.GetValueOrDefault(step.id) + step.num;
        if (m_NeedSum + step.num > m_NeedNum) Toast(EnoughText);
        else if (picks < 0) Toast(NoFewerText);
        else
        {
            statistics[step.id] = picks;
            DispatchMethod.dispatchEvent(UiEvents.CC_BAG_OPTIONAL_2, new ItemInfo(step.id, picks));
            ShowPicks();
        }
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagPartnerOptional;

    protected override void RegistEvent() => Listen(UiEvents.CC_BAG_OPTIONAL_1, NumberChange);

    protected override void OnInit()
    {
        (m_OptionalDic, m_NeedNum) = (Goods.GetGiftGoodsDic(), Owned);
        new CellRows<BagGoodItem, KeyValuePair<int, GoodsVO>>(m_UIWrapcontent, m_UIViewContents, RowItemCount, CreateGoodsItem, ShowOption)
            .Show(m_OptionalDic);
        ShowPicks();
    }

    private BagGoodItem CreateGoodsItem(Node row)
    {
        var cell = GoodsLook.Make<BagGoodItem>("BagOption@01", row);
        var chooser = cell.Node.Below<SelectItem>()[0];
        m_SelectItems.Add(chooser);
        if (m_NeedNum != 1) return cell;
        chooser.Node.Shown = false;
        cell.SetEnableTips(false);
        (cell.ClickReceiver, cell.ClickEvent) = (Node, nameof(OnClickOption));

        // The tap chooses, so it takes a longer press to read about the option.
        holdHint.Node.Shown = true;
        UIButtonLongPressEvent.Once(cell.btnSelf!, HoldSeconds, () => ItemIcon.Explain(cell.goodsVo!, cell.spriteFrame!));
        return cell;
    }

    private void ShowOption(BagGoodItem cell, KeyValuePair<int, GoodsVO> option)
    {
        cell.Init(option.Value);
        cell.ShowName();
        var chooser = cell.Node.Below<SelectItem>(hidden: true)[0];
        chooser.Index = option.Key;
        ShowPicksOf(chooser);
    }

    private void ShowPicks()
    {
        m_LabelNumber.Text = $"{this.GetText(ChosenText)}[11614F]{m_NeedSum}[-]/{m_NeedNum}";
        m_SelectItems.ForEach(ShowPicksOf);
    }

    private void ShowPicksOf(SelectItem chooser)
    {
        chooser.NeedNum = statistics.GetValueOrDefault(chooser.Index);
        chooser.UpdateBtn(m_NeedSum == m_NeedNum);
        chooser.Node.Above<BagGoodItem>()!.m_Chosen?.Shown = chooser.NeedNum > 0;
    }

    private void Toast(int textId) => Tips.CreateTipsText(this.GetText(textId));
}
