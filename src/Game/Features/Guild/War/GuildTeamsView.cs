/*
 * Splits one flat list of cards between the sides: the first CaptainsPosition cards go to the
 * first side passed to ShowTeams, the next chunk to the second, and OnAwake colours them by the
 * same border.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Shows both teams of a fight, face to face.</summary>
public abstract class GuildTeamsView : UIBaseView
{
    /// <summary>The own team's first.</summary>
    [Bound] public List<FamilyWarListItem> m_cards = [];
    [Bound] public List<Label> m_guildNames = [];
    [Bound] public List<Picture> m_flags = [];

    protected override void OnAwake()
    {
        foreach (var (place, card) in m_cards.Index()) card.Colour(isOwn: place < GuildWarListInfo.CaptainsPosition);
    }

    protected void ShowTeams(params WarSide[] sides)
    {
        foreach (var (index, (side, cards)) in sides.Zip(m_cards.Chunk(GuildWarListInfo.CaptainsPosition)).Index())
        {
            (m_guildNames[index].Text, m_flags[index].Name) = (side.GuildName, $"{side.Flag}");
            // Zip stops at the shorter list, so cards beyond the team's size are left as they
            // were.
            foreach (var (seat, card) in side.Team.Zip(cards)) card.SetInit(seat, seat.position);
        }
    }
}
