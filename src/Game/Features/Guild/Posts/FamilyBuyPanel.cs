namespace Lantern.Game.Features.Guild;

/// <summary>The vacant posts that can be bought, by rank.</summary>
public class FamilyBuyPanel() : GuildPopup(GuildEvents.FamilyBuyPanelQuit)
{
    [Bound] public LoopPool m_loopPool = null!;

    private int _rank = 2;

    [Op] public void OnRank(int rank) => GuildScreens.Raise(GuildEvents.CS_Request_PositionList, _rank = rank);

    protected override void OnInit()
    {
        Listen(GuildEvents.FamilyBuyPanel_UI_UPDATE, _ => m_loopPool.Show(Store.GuildBuyTypeList.GetValueOrDefault(_rank, [])));
        OnRank(_rank);
    }
}
