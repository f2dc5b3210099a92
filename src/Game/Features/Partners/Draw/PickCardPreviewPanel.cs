namespace Lantern.Game.Features.Partners;

/// <summary>
/// The partners that can be drawn, in three groups with their chances. As many groups are unfolded as fit; a tap folds or unfolds one.
/// </summary>
public class PickCardPreviewPanel : UIBaseView
{
    private const int RateText = 10000020, BeforeRate = 4, AfterRate = 5;
    private const float BoardHeight = 464;

    [Bound] public List<PickCardPreviewColumn> _previewColuuns = [];
    [Bound] public Scroller scrollView = null!;

    public PickCardPreviewPanel() => m_UIBaseType = UIBaseType.PickCardPreviewPanel;

    [Op] public override void OnClose() => CloseView();
    [Op] public void OnClickPartnerItem(PartnerInfo partner) => PartnerCollectInfoPanel.Open(partner.goodsID);

    [Op]
    public void BtnBase(int column)
    {
        _previewColuuns[column].IsActive = !_previewColuuns[column].IsActive;
        Stack();
    }

    protected override void OnInit()
    {
        foreach (var (tab, column) in _previewColuuns.Index())
        {
            column.partnerIDs = PickCardVo.Instance.GetPartnerIdList(tab, out var rate);
            column.probabilityLabel.Text =
                $"{this.GetText(RateText, BeforeRate)}{this.GetNumberText(rate)}%{this.GetText(RateText, AfterRate)}";
            column.IsActive = tab == 0 || Fits(column);
        }
        Stack();
    }

    // Whether the board has room for the column, besides the unfolded ones before it and all titles.
    private bool Fits(PickCardPreviewColumn column)
    {
        column.IsActive = true;
        return _previewColuuns.Sum(each => each.Height) <= BoardHeight;
    }

    private void Stack()
    {
        var top = 0f;
        foreach (var column in _previewColuuns)
        {
            column.Node.Position = new Vector3(0, top, 0);
            top -= column.Height;
        }
        scrollView.ToStart();
    }
}
