namespace Lantern.Game.Features.Partners;

/// <summary>Who can be drawn, in three groups with their chances. A tap unfolds a group.</summary>
public class PickCardPreviewPanel : UIBaseView
{
    private const int RateText = 10000020, BeforeRate = 4, AfterRate = 5;

    [Bound] public List<PickCardPreviewColumn> columns = [];
    [Bound] public Scroller scrollView = null!;

    public PickCardPreviewPanel() => m_UIBaseType = UIBaseType.PickCardPreviewPanel;

    [Op] public override void OnClose() => CloseView();
    [Op] public void OnClickPartnerItem(PartnerInfo partner) => PartnerCollectInfoPanel.Open(partner.goodsID);

    [Op]
    public void BtnBase(int column)
    {
        columns[column].IsActive = !columns[column].IsActive;
        Stack();
    }

    protected override void OnInit()
    {
        foreach (var (tab, column) in columns.Index())
        {
            column.PartnerIds = PickCardVo.Instance.GetPartnerIdList(tab, out var rate);
            column.probabilityLabel.Text =
                $"{this.GetText(RateText, BeforeRate)}{this.GetNumberText(rate)}%{this.GetText(RateText, AfterRate)}";
            column.IsActive = false;
        }
        Stack();
    }

    private void Stack()
    {
        var top = 0f;
        foreach (var column in columns)
        {
            column.Node.Position = new Vector3(0, top, 0);
            top -= column.Height;
        }
        scrollView.ToStart();
    }
}
