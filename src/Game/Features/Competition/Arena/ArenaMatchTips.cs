namespace Lantern.Game.Features.Competition;

/// <summary>Shows names during the search: those of players who are searching too, or else of robots.</summary>
public class ArenaMatchTips : Component
{
    private const float FirstSeconds = 3, EverySeconds = 1;

    [Bound] public Node m_tipsStartObj = null!, m_tipsEndObj = null!;

    protected override void OnShown() => Later(CreateItem, FirstSeconds, EverySeconds);

    protected override void OnHidden()
    {
        Cancel();
        foreach (var item in Node.Below<ArenaMatchItem>(hidden: true)) item.Node.Destroy();
    }

    private void CreateItem()
    {
        var store = ArenaModelVo.Instance;
        var (players, robots) = (store.GetPlayerMatchList(), store.GetIntelligentMatchList());
        if (players.Count + robots.Count == 0) return;
        var name = players.Count > 0 ? players[0] : store.RivalName(robots[Chance.Int(0, robots.Count)]);
        players.Remove(name);

        var item = ResourcesManager.Load("ArenaMatchItem@01")!.Get<ArenaMatchItem>()!;
        item.Node.Put(Node);
        item.MoveToLeft(m_tipsStartObj.Position, m_tipsEndObj.Position, name);
    }
}
