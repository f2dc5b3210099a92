namespace Lantern.Game.Features.Partners;

/// <summary>A place that holds a partner or waits for one.</summary>
public class PartnerItemWithEmpty : Component
{
    /// <summary>At every tap, this node is sent the operation <see cref="ClickEvent"/> with the partner, or with null.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    [Bound] public Node nodeNoPartner = null!;

    private PartnerInfo? _partner;
    private PartnerItem? _partnerItem;

    public void Init(PartnerInfo? partner)
    {
        _partner = partner;
        nodeNoPartner.Shown = partner is not { IsValid: true };
        if (!nodeNoPartner.Shown) (_partnerItem ??= PartnerItem.Create(Node, Node, nameof(OnClickSelf))).Init(partner);
        _partnerItem?.Node.Shown = !nodeNoPartner.Shown;
    }

    [Op] public void OnClickSelf() => ClickReceiver?.Send(ClickEvent, _partner);
}
