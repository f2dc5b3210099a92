namespace Lantern.Game.Features.Guild;

/// <summary>A guild on a board of the war.</summary>
public class FamilyWinItem : PoolItemBase
{
    private static readonly string[] Medals = ["Win_champion", "Win_second", "Win_third"];

    [Bound] public Picture m_topRank = null!;
    [Bound] public Label m_guildRank = null!, m_guildName = null!, m_matchWon = null!;

    public override void SetInit(object obj)
    {
        var line = (FamilyWinInfo)obj;
        (m_topRank.Name, m_guildRank.Text) = line.rank <= Medals.Length ? (Medals[line.rank - 1], "") : ("", $"{line.rank}");
        m_guildName.Text = line.name == FamilyVo.Instance.m_familyInfo.Name ? line.name.In(colour.myselfName) : line.name;
        m_matchWon.Text = line.battleCount is { } fights ? $"{line.win} / {fights}" : $"{line.win}";
    }
}
