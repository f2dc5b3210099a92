namespace Lantern.Game.Features.Competition;

/// <summary>One tier with its band of scores.</summary>
public class ArenaRankItem : Component
{
    private const int TopBandText = 10002;

    [Bound] public Picture emblem = null!;
    [Bound] public Label tierName = null!, band = null!;
    [Bound] public Node here = null!;

    public void SetData(PvPRankDBNode currNode, PvPRankDBNode? nextNode)
    {
        (emblem.Name, tierName.Text) = (ArenaModelVo.EmblemOf(currNode.id), this.GetText(currNode.nameID));
        band.Text = nextNode == null ? this.GetText(TopBandText, 0, currNode.point) : $"{currNode.point}-{nextNode.point - 1}";
        here.Shown = currNode.id == ArenaModelVo.Instance.CurRankId;
    }
}
