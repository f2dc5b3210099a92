namespace Lantern.Game.Features.Partners;

/// <summary>Chooses the race and the vocation that the lists show; opened with false, only the race.</summary>
public class PartnerFilterPanel : UIBaseView
{
    /// <summary>Raised when the panel closes.</summary>
    public const string CC_CLOSE = "PartnerFilterPanel_Cose";

    [Bound] public ToggleGroup groupRace = null!, groupVocations = null!;
    [Bound] public Node nodeVocations = null!;

    public PartnerFilterPanel() => m_UIBaseType = UIBaseType.PartnerFilterPanel;

    [Op] public override void OnClose() => CloseView(CC_CLOSE);

    protected override void OnInit()
    {
        var roster = PartnerBagVo.Instance;
        Offer(groupRace, roster.CurRace, race => roster.CurRace = race);
        Offer(groupVocations, roster.CurVocation, vocation => roster.CurVocation = vocation);
        nodeVocations.Shown = _data is not false;
    }

    private static void Offer(ToggleGroup group, int chosen, Action<int> choose)
    {
        group.SetSelected(chosen);
        group.SelectChangedEvent += choose;
        group.SelectChangedEvent += _ => DispatchMethod.dispatchEvent(PartnersEvents.CC_FILTER_CHANGED);
    }
}
