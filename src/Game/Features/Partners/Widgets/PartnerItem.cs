namespace Lantern.Game.Features.Partners;

/// <summary>The picture of a partner in any list, with its quality, race, level, stars and marks.</summary>
public class PartnerItem : Component
{
    public enum NodeType { Linked, Locked, Select, Confirmed, StarBG, NoStarBG, StarUpPartner, StarUpMaterialTips, BuildConfig, LockState }

    /// <summary>At every tap, this node is sent the operation <see cref="ClickEvent"/> with the partner.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";
    public PartnerIconType iconType = PartnerIconType.Rectangle;

    [Bound] public Picture? spriteFrame, spriteBG, spriteRace, textureIcon;
    [Bound] public Label? labelLevel;
    [Bound] public Node? nodeStar;
    [Bound] public RedPointItem? badge;

    /// <summary>The marks, each named like its <see cref="NodeType"/>.</summary>
    [Bound] public List<Node> nodes = [];

    public PartnerInfo? partnerInfo { get; private set; }

    public static PartnerItem Create(Node parent, string? path = null) => GoodsLook.Make<PartnerItem>(path ?? UIConfig.PartnerItem, parent);

    /// <summary>Makes an icon whose taps are sent to <paramref name="receiver"/>.</summary>
    public static PartnerItem Create(Node parent, Node receiver, string clickEvent = "OnClickPartnerItem")
    {
        var item = Create(parent);
        (item.ClickReceiver, item.ClickEvent) = (receiver, clickEvent);
        return item;
    }

    public virtual void Init(PartnerInfo? partner)
    {
        partnerInfo = partner;
        Refresh();
    }

    public virtual void Refresh()
    {
        if (partnerInfo is not { IsValid: true, goodsID: var id, star: var star } partner) return;
        PartnerViewUtility.LoadFrame(id, star, spriteFrame, iconType);
        PartnerViewUtility.LoadBackground(id, star, spriteBG, iconType);
        PartnerViewUtility.LoadRaceByPartnerID(id, spriteRace);
        PartnerViewUtility.LoadIcon(id, textureIcon, iconType);
        RefreshPartnerLevel();

        var hasStars = PartnerViewUtility.LoadStar(id, star, nodeStar);
        SetNodeActive(NodeType.StarBG, hasStars);
        SetNodeActive(NodeType.NoStarBG, !hasStars);

        var (linked, inPreset) = (partner.isLinked, partner.IsInPreset);
        SetNodeActive(NodeType.Linked, linked);
        SetNodeActive(NodeType.BuildConfig, !linked && inPreset);
        SetNodeActive(NodeType.LockState, !linked && !inPreset && partner.isLock);
    }

    public void RefreshPartnerLevel() => labelLevel?.Text = $"{partnerInfo?.InTheArmy().level}";

    public void SetSelected(bool selected) => SetNodeActive(NodeType.Select, selected);

    public void SetNodeActive(NodeType type, bool active) => nodes.Find(node => node.Name == type.ToString())?.Shown = active;

    /// <summary>Lets the badge show the answer of one check for this partner, as it is now.</summary>
    public void ShowBadge(RedPointType kind)
    {
        badge?.InitId(kind);
        badge?.InitData(partnerInfo?.UUID, autoUpdate: false);
    }

    [Op]
    public void OnClick()
    {
        if (partnerInfo != null && ClickReceiver.Alive()) ClickReceiver.Send(ClickEvent, partnerInfo);
    }
}
