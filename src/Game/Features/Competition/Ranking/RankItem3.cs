namespace Lantern.Game.Features.Competition;

/// <summary>A line of a level's combo board: place, name and combo.</summary>
public class RankItem3 : Component
{
    private Label m_des => Node.Get<Label>()!;

    public void SetInit(RankInfo row, string name) => m_des.Text = row.rank == RankInfo.NotListed
        ? DisplayLanguage.Pick($"{name}:  排名:  未上榜", $"{name}:  Unranked")
        : DisplayLanguage.Pick($"{name}:  排名:  {row.rank}    连击数:  {row.lianjiNumber}",
            $"{name}:  Place:  {row.rank}    Combo:  {row.lianjiNumber}");
}
