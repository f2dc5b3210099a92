/*
 * Groups the slot widgets so that a screen can handle them as one. The owner calls SendClicksTo
 * with its own node and then the refresh methods, which hand the lists to the static helpers of
 * SoulMasterPanel.
 */
namespace Lantern.Game.Features.SoulMaster;

/// <summary>Gathers the widgets of all link and skill slots below its node.</summary>
public class SoulMasterBuildView : Component
{
    [Bound] public List<SoulMasterPartnerItem> _soulMasterPartners = [];
    [Bound] public List<SoulMasterSkillIcon> _partnerSkills = [], _passiveSkillItems = [];
    [Bound] public List<SoulMasterMainSkillItem> _mainSkillItems = [];

    public void SendClicksTo(Node receiver)
    {
        // The receiver gets these names as operations, so it must offer them under exactly this
        // spelling; renaming one there means changing the text here.
        foreach (var item in _soulMasterPartners) (item.ClickReceiver, item.ClickEvent) = (receiver, "OnClickPartnerSlot");
        foreach (var icon in _partnerSkills) (icon.ClickReceiver, icon.ClickEvent) = (receiver, "OnClickSkillIcon");
        foreach (var icon in _passiveSkillItems) (icon.ClickReceiver, icon.ClickEvent) = (receiver, "OnClickPassiveSkillItem");
        foreach (var item in _mainSkillItems) (item.ClickReceiver, item.ClickEvent) = (receiver, "OnClickMainSkillItem");
    }

    public void RefreshLinks() => SoulMasterPanel.RefreshPartnerItems(_soulMasterPartners, _partnerSkills, initPartnerRedPoint: false);

    public void RefreshSkills(bool interactable) => SoulMasterPanel.RefreshFightSkills(_passiveSkillItems, _mainSkillItems, interactable);
}
