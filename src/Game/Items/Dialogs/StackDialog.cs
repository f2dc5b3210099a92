namespace Lantern.Game.Items;

/// <summary>The base of the dialogs that choose a part of one stack with a slider.</summary>
public abstract class StackDialog : UIBaseView
{
    [Bound] public GoodsItem m_GoodsItem = null!;
    [Bound] public Slider m_UISlider = null!;
    [Bound] public Label m_LabelNum = null!;

    public GoodsVO? m_GoodsVO;

    protected StackDialog() => m_UIBaseType = UIBaseType.BagBatchSelect;

    public int Count { get; private set; }

    /// <summary>The text before the count.</summary>
    protected abstract int CaptionText { get; }

    /// <summary>The most that can be chosen.</summary>
    protected virtual int Stack => m_GoodsVO?.goodsNum ?? 0;

    public override void SetData(object? data) => m_GoodsVO = data as GoodsVO ?? m_GoodsVO;

    /// <summary>The count that a slider stands for, rounded up. The 0.001 keeps rounding errors from adding one.</summary>
    public static int CountAt(Slider slider, int most) => (int)Math.Ceiling(slider.Value * (double)most - 0.001);

    [Op] public void OnChangeNum() => Choose(CountAt(m_UISlider, Stack));
    [Op] public void OnClickAddNum() => Choose(Count + 1);
    [Op] public void OnClickReduceNum() => Choose(Count - 1);
    [Op] public void OnClick() => CloseView();

    protected static T Single<T>(string template) where T : StackDialog => UIManager.Instance.Open<T>(template)!;

    protected override void OnInit()
    {
        m_GoodsItem.SetData(m_GoodsVO);
        Choose(1);
    }

    protected virtual void Choose(int count)
    {
        Count = Math.Clamp(count, 0, Stack);
        m_LabelNum.Text = $"{this.GetText(CaptionText)}{DisplayLanguage.Pick(":", ": ")}{Count}/{Stack}";
        m_UISlider.Value = Stack > 0 ? (float)Count / Stack : 0;
    }
}
