namespace Lantern.Game.Features.Equipment;

/// <summary>Before a star is bought, or just after.</summary>
public enum ShowType { HardenBefore, HardenAfter }

/// <summary>What a spirit gives now and with one more star, and what that star costs.</summary>
public class RizizAttrData : Component
{
    [Bound] public Node m_attrGo = null!, m_descriptionTf = null!, m_costGo = null!, m_lastStarGo = null!;
    [Bound] public Label m_name = null!, m_effectNow = null!, m_effectNext = null!, m_goldNumber = null!, m_stoneNumber = null!;

    public void ResetAttrData(SpiritVO? spirit, ShowType showType)
    {
        (m_attrGo.Shown, m_descriptionTf.Shown) = (spirit != null, spirit == null);
        if (spirit?.spiritDBNode is not { } row) return;
        (m_name.Text, m_effectNow.Text) = (GoodsLook.Name(spirit), showType == ShowType.HardenAfter ? GrowthOf(spirit) : spirit.Gift);
        (m_costGo.Shown, m_lastStarGo.Shown) = (row.hardenedId != 0, row.hardenedId == 0);
        if (row.hardenedId == 0) return;
        m_effectNext.Text = ((SpiritVO)BagVo.Instance.CreateGoods(row.hardenedId, 1)!).Gift;
        (m_goldNumber.Text, m_stoneNumber.Text) = ($"{row.washDreamStone}", $"{RizizModelVo.Instance.GetStoneGoodsNum()}/{row.forgeStone}");
    }

    // What the spirit gave without the new star, and the numbers that have changed.
    private static string GrowthOf(SpiritVO spirit)
    {
        var before = RizizModelVo.Instance.RecordCurHardenSpiritVO?.Gift ?? "";
        return $"{before} → [3FBF8A]{string.Join(' ', spirit.Gift.Split(' ').Except(before.Split(' ')))}[-]";
    }
}
