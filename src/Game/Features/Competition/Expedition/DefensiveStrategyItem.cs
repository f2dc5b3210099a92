namespace Lantern.Game.Features.Competition;

/// <summary>One way to defend, to choose from.</summary>
public class DefensiveStrategyItem : Component
{
    [Bound] public Picture m_UITexture = null!;
    [Bound] public Label title = null!;
    [Bound] public Node m_IconTriangle = null!;

    public ExpeditionPlayerDENode Row { get; private set; } = new();

    public void SetInit(ExpeditionPlayerDENode row) =>
        (Row, Node.Name, m_UITexture.Name, title.Text) = (row, $"DefensiveStrategyItem_{row.id}", row.icon, this.GetText(row.nameID));

    [Op] public void OnClick() => Node.Above<DefensiveStrategyView>()!.Select(Row);
}
