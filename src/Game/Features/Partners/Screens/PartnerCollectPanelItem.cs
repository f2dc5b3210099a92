namespace Lantern.Game.Features.Partners;

/// <summary>One partner of the album, with a badge while its gift waits.</summary>
public class PartnerCollectPanelItem : Component
{
    [Bound] public Picture spriteIcon = null!, spriteRace = null!, spriteBg = null!;
    [Bound] public Label labelName = null!;
    [Bound] public RedPointItem badge = null!;

    private List<int> _ids = [];
    private int _partnerID;

    public void Init(List<int> ids, int partnerId)
    {
        (_ids, _partnerID) = (ids, partnerId);
        labelName.Text = PartnerInfo.Preview(partnerId).Name;
        PartnerViewUtility.LoadIcon(partnerId, spriteIcon, PartnerIconType.Rectangle);
        PartnerViewUtility.LoadBackground(partnerId, 0, spriteBg);
        PartnerViewUtility.LoadRaceByPartnerID(partnerId, spriteRace);
        SetGrayOrFullColor(PartnerBagVo.Instance.GetPartnerCoolectInfo(partnerId).IsValid);
        badge.InitData(partnerId);
    }

    public void SetGrayOrFullColor(bool isCollected) => spriteIcon.Gray = spriteRace.Gray = spriteBg.Gray = !isCollected;

    [Op] public void OnClickCollectInfoP() => PartnerCollectInfoPanel.Open(_partnerID, _ids);
}
