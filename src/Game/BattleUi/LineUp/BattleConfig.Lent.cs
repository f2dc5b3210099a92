namespace Lantern.Game.BattleUi;

// A level that lends its own line-up: the same rows, to look at and to tap, but not to drag.
public partial class BattleConfig
{
    /// <summary>Leads to the choice of partners, which a lent line-up does not allow.</summary>
    [Bound] public Node btnLinks = null!;

    private BattleConfigInfo? _battleConfigInfo;

    public bool isSpecial => _dbnode is { squadId: > 0 };

    private void ShowLentLineUp(BattleConfigInfo lineUp)
    {
        RefreshActiveSkillsForSpecial(lineUp);
        RefreshPassiveSkillsForSpecial(lineUp);
        RefreshPartnerSkillsForSpeical(lineUp);
        btnLinks.Shown = roomLeft.Shown = tooMany.Node.Shown = false;
        howTo.Get<Label>()!.Text = DisplayLanguage.Pick("这一场由客串的名角出演，阵容不能改", "Guest stars play this one. The line-up is fixed");
    }

    private void RefreshActiveSkillsForSpecial(BattleConfigInfo lineUp)
    {
        foreach (var (slot, place) in lineUp.activeSkillInfos.Zip(cards))
        {
            if (FightCardVo.InSlot(slot, lineUp) is { } unit) LineUpCard.MakeStanding(place, unit);
            if (slot.sourceType == SoulMasterSkillSourceType.WeaponSoul)
                LineUpSoulCard.Make(place, SoulVo.Of(lineUp.weaponSoulId), isFull: true);
        }
    }

    private void RefreshPassiveSkillsForSpecial(BattleConfigInfo lineUp)
    {
        foreach (var (slot, place) in lineUp.passiveSkillInfos.Zip(posSkills))
        {
            if (slot.data > 0) SkillIcon.Make(place, slot.data);
        }
    }

    private void RefreshPartnerSkillsForSpeical(BattleConfigInfo lineUp)
    {
        foreach (var link in lineUp.linkedPartnerInfos)
        {
            if (link.partnerInfo.LevelRow() is not { } row) continue;
            var seat = Place("LineUpBenchSeat@01", skillIcons.Node);
            LineUpCard.Make(seat.Find("card")!, Guest(link.partnerInfo), round: true);
            if (ColumnText.Ints(row.skillIds, ",") is [_, var passive, ..]) SkillIcon.Make(seat.Find("passive")!, passive);
        }
        skillIcons.LayOut();
    }

    private static PartnerDetail Guest(PartnerInfo partner) => FightCardVo.GetSummonPDetail(partner.partnerID, partner.level);
}
