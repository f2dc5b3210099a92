namespace Lantern.Game.Features.Guild;

/// <summary>The board of the last season.</summary>
public class FamilyHistoryPage : GuildPopup
{
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Node m_nobody = null!;

    protected override void OnInit()
    {
        var board = (List<FamilyWinInfo>)_data!;
        m_nobody.Shown = board.Count == 0;
        m_loopPool.Show(board);
    }
}
