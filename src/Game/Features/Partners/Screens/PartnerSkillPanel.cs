namespace Lantern.Game.Features.Partners;

/// <summary>The card and the passive of the current partner, each with the steps by which it grows.</summary>
public class PartnerSkillPanel : UIBaseView
{
    /// <summary>A line for each slot: the icon of its skill, then those of the steps.</summary>
    [Bound] public List<Node> sides = [];

    public PartnerSkillPanel() => m_UIBaseType = UIBaseType.PartnerSkillPanel;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.PartnerSkillPanel);

    protected override void OnInit()
    {
        var row = PartnerBagVo.Instance.CurrentPartner.InTheArmy().LevelRow();
        foreach (var (slot, side) in sides.Index())
        {
            var entries = slot <= row?.skillShows.Count(';') ? row.GetSkillShows(slot) : [];
            side.Shown = entries.Count > 0;
            foreach (var (place, icon) in side.Below<PartnerSkillItem>().Index())
            {
                icon.Node.Shown = place < entries.Count;
                if (icon.Node.Shown) icon.Init(entries[place], slot, isMain: place == 0);
            }
        }
    }
}
