namespace Lantern.Game.Features.Guild;

/// <summary>A member's card.</summary>
public class FamilyPersonalInfo : GuildPopup
{
    [Bound] public Picture m_Icon = null!, m_Vip = null!, m_Post = null!, m_Arena = null!, m_OnOff = null!;
    [Bound] public Label m_Pname = null!;
    [Bound] public List<Label> m_rows = [];

    protected override void OnInit()
    {
        var card = (GuildPeraonslInfo)_data!;
        (m_Icon.Name, m_Vip.Name, m_Pname.Text) = (PersonalInfo.PortraitOf(card.pictureID), $"Vip{card.vip}", card.Name);
        (m_Post.Name, m_Arena.Name, m_OnOff.Name) = (CommonFunction.GetPostIcon(card.post),
            ArenaModelVo.EmblemOf(ArenaModelVo.Instance.GetRankIdByArenaScore(card.mark)), card.State ? "online" : "offline");
        object[] rows =
        [
            colour.PostText(card.post), card.lvl, card.battle, ArenaModelVo.Instance.TierName(card.mark), card.ContributionToday,
            card.historycontributionTotal, card.guildBattleRank, card.MaxWarWinCount, card.StateDes,
        ];
        foreach (var (label, row) in m_rows.Zip(rows)) label.Text = $"{row}";
    }
}
