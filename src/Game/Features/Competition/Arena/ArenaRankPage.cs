namespace Lantern.Game.Features.Competition;

/// <summary>The list of all tiers, the highest first.</summary>
public class ArenaRankPage : Component
{
    [Bound] public Grid tiers = null!;

    public void InitUI()
    {
        var all = ArenaModelVo.Instance.PvpRankList;
        foreach (var (place, tier) in all.Index().Reverse())
        {
            var item = ResourcesManager.Load("ArenaRankItem@01")!.Get<ArenaRankItem>()!;
            item.Node.Put(tiers.Node);
            item.SetData(tier, all.ElementAtOrDefault(place + 1));
        }
        tiers.LayOut();
    }
}
