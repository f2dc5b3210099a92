/*
 * Lets the player pick how many times to compound a gem and hands the order to BagVo. SetData
 * stores the gem, and from then on slider and buttons all pass through SetCompoundNum, which keeps
 * count, label and slider in step. BagGemView calls SetData again, with null, when the bag
 * changes.
 */
namespace Lantern.Game.Items;

/// <summary>The chosen gem, its next level, and how many of those to make.</summary>
public class BagGemViewRightInfo : Component
{
    private const int NoNextLevelText = 20003, NoneChosenText = 20004;

    [Bound] public Label m_LabelCompoundNum = null!;
    [Bound] public Slider m_UISlider = null!;

    /// <summary>The gem, then its next level.</summary>
    [Bound] public List<GoodsItem> m_Goodslist = [];

    public GoodsVO? m_EquipVO;
    public int m_CompoundNum = 1;

    /// <summary>
    /// Gems short of a full compound don't count: if GemsPerCompound were 3, 10 gems would give 3.
    /// </summary>
    public int CanCompoundNum => (m_EquipVO?.goodsNum ?? 0) / BagVo.GemsPerCompound;

    private GoodsVO? Next => m_EquipVO?.GetGoodsVOByNextLevel();

    public void SetData(GoodsVO? goods)
    {
        m_EquipVO = goods;
        m_Goodslist[0].SetData(goods);
        m_Goodslist[1].SetData(Next);
        SetCompoundNum(1);
    }

    [Op] public void OnClickSlider() => SetCompoundNum(StackDialog.CountAt(m_UISlider, CanCompoundNum));
    [Op] public void OnClickMaxButton() => SetCompoundNum(CanCompoundNum);
    [Op] public void OnClickMinButton() => SetCompoundNum(1);

    [Op]
    public void OnClickCompound()
    {
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.OnClick);
        // The count is 0 both without a gem and with too few. Next is null whenever m_EquipVO is,
        // so the order below has a gem.
        if (m_CompoundNum < 1 || Next == null)
        {
            Tips.CreateTipsText(this.GetText(m_CompoundNum < 1 ? NoneChosenText : NoNextLevelText));
            return;
        }
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Synthesis);
        BagVo.Instance.ITEM_CS_COMPOUND(m_EquipVO!, m_CompoundNum);
    }

    private void SetCompoundNum(int count)
    {
        // With a limit of 0 even the starting count of 1 becomes 0, giving "0/0".
        m_CompoundNum = Math.Clamp(count, 0, CanCompoundNum);
        m_LabelCompoundNum.Text = $"{m_CompoundNum}/{CanCompoundNum}";
        m_UISlider.Value = CanCompoundNum > 0 ? (float)m_CompoundNum / CanCompoundNum : 0;
    }
}
