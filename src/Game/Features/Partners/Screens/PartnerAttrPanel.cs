namespace Lantern.Game.Features.Partners;

/// <summary>Shows the given attribute sheet; a button switches between the values and their descriptions.</summary>
public class PartnerAttrPanel : UIBaseView
{
    public enum PanelType { InDetail, InDescription }

    private const int ModesText = 11501000;

    [Bound] public Label labelTitle = null!, labelDetail = null!;
    [Bound] public Grid table = null!;

    public PanelType panelType;

    private readonly List<(PartnerAttrItem Line, FinalAttrInfo Info, List<FinalAttrInfo> Group, int Index)> attrItems = [];

    public PartnerAttrPanel() => m_UIBaseType = UIBaseType.PartnerAttrPanel;

    [Op] public override void OnClose() => CloseView();

    [Op]
    public void OnClickDetail()
    {
        panelType = panelType == PanelType.InDetail ? PanelType.InDescription : PanelType.InDetail;
        Refresh();
    }

    protected override void OnInit()
    {
        if (_data is not FinalAttrSummary summary) return;
        foreach (var (subType, group) in summary.attrInfos.OrderBy(entry => entry.Key))
        {
            var title = GoodsLook.Make<Picture>(UIConfig.PartnerAttrTitle, table.Node);
            title.Node.Below<Label>()[0].Text = summary.titles.ElementAtOrDefault(subType) ?? "";
            foreach (var (index, info) in group.Where(info => info.fieldName != PartnerAttrItem.AtMax).Index())
                attrItems.Add((GoodsLook.Make<PartnerAttrItem>(UIConfig.PartnerAttrItem, table.Node), info, group, index));
        }
        Refresh();
        table.LayOut();
    }

    private void Refresh()
    {
        (labelTitle.Text, labelDetail.Text) = (this.GetText(ModesText, (int)panelType), this.GetText(ModesText, 1 - (int)panelType));
        foreach (var (line, info, group, index) in attrItems)
        {
            if (panelType == PanelType.InDescription) line.InitIntroduce(info);
            else if (info.fieldName == PartnerAttrItem.AtMin) line.InitAtk(group, index);
            else line.Init(info, index);
        }
    }
}
