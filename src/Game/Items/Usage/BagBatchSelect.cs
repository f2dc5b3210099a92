namespace Lantern.Game.Items;

/// <summary>Chooses how many to sell, use or make.</summary>
public class BagBatchSelect : GoodUsage
{
    private const int TitleText = 11000007, ConfirmText = 11000018, TooFewText = 11500024;

    private static readonly Color Lacking = Color.Parse("E03320");

    [Bound] public Node m_UIAddMask = null!, m_UICutMask = null!, m_UIMaxMask = null!, m_UIMinMask = null!;
    [Bound] public Label m_LabelInformation = null!, m_LabelTitle = null!, m_LabelEnter = null!, m_LabelCount = null!;

    public int m_NeedNum = 1, m_AllNum = 1, m_MaxNum;

    /// <summary>The items spent for each one chosen.</summary>
    public int m_CompositionRules = 1;

    /// <summary>The most that can be chosen: what the player owns and, except for a sale, no more than one request may carry.</summary>
    private int Top => Math.Min(m_AllNum / m_CompositionRules, m_GoodUse.ability == GoodAbilityType.Sell ? int.MaxValue : m_MaxNum);

    [Op] public void OnClickAddBtn() => SetChangeNum(m_NeedNum + 1);
    [Op] public void OnClickCutBtn() => SetChangeNum(m_NeedNum - 1);
    [Op] public void OnClickMaxNum() => SetChangeNum(Top);
    [Op] public void OnClickMinNum() => SetChangeNum(1);

    public override void OnClickUseBtn()
    {
        if (m_NeedNum == 0)
        {
            Tips.CreateTipsText(this.GetText(TooFewText));
            return;
        }
        GoOn(UIConfig.BagSecondSureView, m_GoodUse.ability, m_NeedNum * m_CompositionRules);
        OnClickClose();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagBatchSelect;

    protected override void OnInit()
    {
        base.OnInit();
        InitData();
        InitLabel();
    }

    private void InitData()
    {
        m_MaxNum = BagUseGoods.MostAtOnce;
        m_AllNum = Owned;
        if (m_GoodUse.ability == GoodAbilityType.Synthese) m_CompositionRules = Math.Max(Goods.GetSynthesisNum(), 1);
        SetChangeNum(1);
    }

    private void InitLabel()
    {
        var (title, confirm) = m_GoodUse.ability switch { GoodAbilityType.Sell => (1, 2), GoodAbilityType.Synthese => (2, 0), _ => (0, 3) };
        m_LabelTitle.SetText(TitleText, title);
        m_LabelInformation.Text = $"{m_LabelTitle.Text} {GoodsLook.Name(Goods)}";
        m_LabelEnter.SetText(ConfirmText, confirm);
        m_GoodItem!.HideCount();
    }

    private void SetChangeNum(int wanted)
    {
        m_NeedNum = Math.Min(Math.Max(wanted, 1), Top);
        m_LabelCount.Text = m_NeedNum.ToString();
        m_GoodNum!.Text = $"{m_NeedNum * m_CompositionRules}/{m_AllNum}";
        if (m_NeedNum == 0) m_GoodNum.Color = Lacking;
        m_UIAddMask.Shown = m_UIMaxMask.Shown = m_NeedNum == Top;
        m_UICutMask.Shown = m_UIMinMask.Shown = m_NeedNum < 2;
    }
}
