namespace Lantern.Game.Features.SoulMaster;

// Drawing the slots and answering their taps, here and on the partner list and the preset screen.
public partial class SoulMasterPanel
{
    private const int LinkLockedText = 11500022, PassiveLockedText = 11000094;

    public static void RefreshPartnerItems(
        IReadOnlyList<SoulMasterPartnerItem> partnerItems, IReadOnlyList<SoulMasterSkillIcon>? skillIcons, bool initPartnerRedPoint)
    {
        foreach (var (item, link) in partnerItems.Zip(Vo.linkedPartnerInfos)) item.Init(link, initPartnerRedPoint);
        if (skillIcons != null) RefreshPartnerSkills(skillIcons);
    }

    /// <summary>Two icons stand for each link slot: its partner's card and passive.</summary>
    public static void RefreshPartnerSkills(IReadOnlyList<SoulMasterSkillIcon> skillIcons)
    {
        foreach (var (place, icon) in skillIcons.Take(2 * Vo.linkedPartnerInfos.Count).Index())
        {
            var link = Vo.linkedPartnerInfos[place / 2];
            var skill = new SoulMasterSkillInfo { UUID = link.UUID, skillIndex = place % 2 };
            icon.Init(link.isLocked ? -1 : skill.GetSkillId(), link.UUID, skill.skillIndex, link);
        }
    }

    public static void RefreshFightSkills(
        IReadOnlyList<SoulMasterSkillIcon> passiveSkillItems, IReadOnlyList<SoulMasterMainSkillItem> mainSkillItems, bool interactable)
    {
        foreach (var (icon, slot) in passiveSkillItems.Zip(Vo.passiveSkills)) icon.Init(slot);
        foreach (var (item, slot) in mainSkillItems.Zip(Vo.mainSkills)) item.Init(slot, interactable);
    }

    public static void RefreshASttrs(UIRadar radar, IReadOnlyList<Label>? labels = null) =>
        RefreshASttrs([.. Vo.finalAttrPoints.Values], radar, labels);

    /// <summary>Draws the radar from the given values; the labels always show the saved ones.</summary>
    public static void RefreshASttrs(int[] finalAttrPoints, UIRadar radar, IReadOnlyList<Label>? labels)
    {
        var stage = SoulMasterView.GetRadarParam(finalAttrPoints, out var shares);
        radar.Init(shares, SoulMasterView.GetRadarFillColor(stage));
        radar.radarBG?.Name = SoulMasterView.GetRadarBGSprite(stage);
        foreach (var point in radar.radarPoints) point.Get<Picture>()?.Name = SoulMasterView.GetRadarPointSprite(stage);
        foreach (var edge in radar.radarEdges) edge.Get<Widget>()?.Color = SoulMasterView.GetRadarEdgeColor(stage);
        foreach (var (label, points) in (labels ?? []).Zip(Vo.finalAttrPoints.Values)) label.Text = $"{points}";
    }

    public static void ShowPartnerLockedTips(SoulMasterLinkedPartnerInfo info)
    {
        if (Vo.GetLinkPartnerUnlockConfig(info.slotID) is { } rank)
            Tips.CreateTipsText(info.GetText(LinkLockedText, 0, rank.getRankName(true)));
    }

    public static void OnClickPartnerSkill(SoulMasterSkillInfo info, bool canInstall, Action? installCallback)
    {
        if (info.GetSkillId() > 0) OpenSkill(info, canInstall);
        else if (info.linkedPartnerInfo is { isLocked: true } link) ShowPartnerLockedTips(link);
        else installCallback?.Invoke();
    }

    public static void OnClickPassiveSkill(SoulMasterSkillInfo info, bool canInstall)
    {
        if (info.isLocked) Tips.CreateTipsText(info.GetText(PassiveLockedText, 0, Vo.GetPassiveSlotUnlockedLevel(info.slotID)));
        else if (info.GetSkillId() > 0) OpenSkill(info, canInstall);
        else ExplainPlace(canInstall);
    }

    public static void OnClickMainSkill(SoulMasterSkillInfo info, bool canInstall)
    {
        if (info.sourceType == SoulMasterSkillSourceType.Role) BattleDetail.Open(FightCardVo.GetPlayerDetail());
        else if (info.sourceType == SoulMasterSkillSourceType.WeaponSoul)
        {
            if (info.GetWeaponSoul() is { } soul)
                UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSkillShow,
                    new SoulSkillInfo(soul.soulID, WeaponSoulSkillShow.Attached, false));
            else WeaponSoulVo.OpenFromItsPlace();
        }
        else if (info.GetSkillId() > 0) OpenSkill(info, canInstall);
        else if (!info.isLocked) ExplainPlace(canInstall);
    }

    private static void ExplainPlace(bool canInstall)
    {
        if (canInstall) DisplayLanguage.Tip("点伙伴旁的技能，带它上场。", "Tap a skill beside a partner to bring it along.");
        else DisplayLanguage.Tip("这里还空着，去“阵容”里安排。", "This place is empty. Fill it under Line-up.");
    }

    private static void OpenSkill(SoulMasterSkillInfo info, bool canInstall) =>
        UIManager.Instance.OpenPanel(UIConfig.SoulMasterSkillPanel, new SoulMasterSkillPanelParam(info, canInstall));
}
