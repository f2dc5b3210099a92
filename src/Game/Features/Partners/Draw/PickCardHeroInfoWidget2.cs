namespace Lantern.Game.Features.Partners;

/// <summary>A partner as a compact card: its portrait, its name and signs, and its skills at their highest level.</summary>
public class PickCardHeroInfoWidget2 : Component
{
    [Bound] public Label labelName = null!;
    [Bound] public Picture texturePortrait = null!, spriteQuality = null!, spriteRace = null!, spriteVocation = null!;
    [Bound] public List<SkillIcon> skills = [];

    private int _partnerId;

    public void Init(int partnerId)
    {
        _partnerId = partnerId;
        var best = PartnerInfo.Preview(partnerId, PartnerBagVo.Instance.GetPartnerMaxLevel());
        if (best.Row is not { } row) return;
        labelName.SetText(row.nameID);
        (texturePortrait.Pack, texturePortrait.Name) = (UIConfig.PartnerPortrait, $"{row.portraitID}");
        PartnerViewUtility.LoadQuality(partnerId, 0, spriteQuality);
        PartnerViewUtility.LoadRaceByPartnerID(partnerId, spriteRace);
        PartnerViewUtility.LoadVocationByPartnerId(partnerId, spriteVocation);
        PickCardHeroInfoWidget.RefreshSkills(skills, Node, best);
    }

    [Op] public void OnClickStory() => UIManager.Instance.OpenPanel(UIConfig.PartnerStoryPanel, _partnerId);
    [Op] public void OnClickSkill1(int skillId) => OpenSkillDetailPanel(0);
    [Op] public void OnClickSkill2(int skillId) => OpenSkillDetailPanel(1);

    private void OpenSkillDetailPanel(int skillIndex) => UIManager.Instance.OpenPanel(UIConfig.SoulMasterSkillPanel,
        new SkillDetailParam(_partnerId, PartnerBagVo.Instance.GetPartnerMaxLevel(), skillIndex));
}
