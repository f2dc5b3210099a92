namespace Lantern.Game.Features.Partners;

/// <summary>Lists every star-up that spare copies can pay for, and asks for those that are ticked all at once.</summary>
public class PartnerOneKeyStarUpPanel : UIBaseView
{
    [Bound] public Grid gridItems = null!;

    private readonly List<PartnerOneKeyStarUpItem> _matchedItems = [];

    public PartnerOneKeyStarUpPanel() => m_UIBaseType = UIBaseType.PartnerOneKeyStarUpPanel;

    [Op] public override void OnClose() => CloseView();

    [Op]
    public void OnClickConfirm()
    {
        CloseView();
        var batch = _matchedItems.FindAll(row => row.selected)
            .ConvertAll(row => StarUpPartnerParam.Of(row.match.source, row.match.materials));
        if (batch.Count == 0) return;
        ThinkingDataManager.if_one_click = true;
        DispatchMethod.dispatchEvent(PartnersEvents.CS_STAR_UP_PARTNER, batch);
    }

    protected override void OnInit()
    {
        foreach (var match in PartnerStarUpHelper.GetOnyKeyStarUpMatches())
        {
            _matchedItems.Add(GoodsLook.Make<PartnerOneKeyStarUpItem>("PartnerOneKeyStarUpItem@01", gridItems.Node));
            _matchedItems[^1].Init(match);
        }
        gridItems.LayOut();
    }
}
