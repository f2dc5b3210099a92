namespace Lantern.Game.Features.Competition;

/// <summary>The entry of one board, under the name of its group.</summary>
public class RankingTitleItem : Component
{
    [Bound] public Label title = null!, heading = null!;
    [Bound] public Node m_pitchOn = null!;

    public RankingDBNode m_note = new();

    public void SetInit(RankingDBNode row) =>
        (m_note, Node.Name, title.Text, heading.Text) =
            (row, $"board{row.id}", this.GetText(row.subNameID), this.GetText(row.maxTypeNameID));

    [Op] public void OnClick() => DispatchMethod.dispatchEvent(CompetitionEvents.RANKINGPANELOnclick, m_note);
}
