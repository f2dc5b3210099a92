namespace Lantern.Game.Features.SoulMaster;

/// <summary>Gathers the widgets of all link and skill slots below its node.</summary>
public class SoulMasterBuildView : Component
{
    [Bound] public List<SoulMasterPartnerItem> partnerItems = [];
    [Bound] public List<SoulMasterSkillIcon> partnerSkills = [], passiveSkillItems = [];
    [Bound] public List<SoulMasterMainSkillItem> mainSkillItems = [];

    public void SendClicksTo(Node receiver)
    {
        foreach (var item in partnerItems) (item.ClickReceiver, item.ClickEvent) = (receiver, "OnClickPartnerSlot");
        foreach (var icon in partnerSkills) (icon.ClickReceiver, icon.ClickEvent) = (receiver, "OnClickSkillIcon");
        foreach (var icon in passiveSkillItems) (icon.ClickReceiver, icon.ClickEvent) = (receiver, "OnClickPassiveSkillItem");
        foreach (var item in mainSkillItems) (item.ClickReceiver, item.ClickEvent) = (receiver, "OnClickMainSkillItem");
    }

    public void RefreshLinks() => SoulMasterPanel.RefreshPartnerItems(partnerItems, partnerSkills, initPartnerRedPoint: false);

    public void RefreshSkills(bool interactable) => SoulMasterPanel.RefreshFightSkills(passiveSkillItems, mainSkillItems, interactable);
}
