namespace Lantern.Game.Features.Equipment;

/// <summary>The price of a smelting and the chance of each star, once five spirits are chosen.</summary>
public class RizizSmeltInfo : Component
{
    [Bound] public List<Label> m_oddsTfs = [];
    [Bound] public Label m_costValueTf = null!;
    [Bound] public Node m_descriptionTf = null!, m_grid = null!;

    public void ResetUI(List<SpiritVO> chosen)
    {
        m_grid.Shown = chosen.Count == RizizModelVo.SmeltSlots;
        m_descriptionTf.Shown = !m_grid.Shown;
        m_costValueTf.Text = $"{RizizModelVo.Instance.GetSmeltCost(chosen)}";
        foreach (var (label, percent) in m_oddsTfs.Zip(RizizModelVo.Instance.GetSmeltObbs(chosen)))
            label.Text = percent == 0 ? "" : $"{percent}%";
    }
}
