namespace Lantern.Game.Features.Competition;

/// <summary>The player's tier, score and fights left, beside the list of all tiers.</summary>
public class ArenaMainInfo : UIBasePanel
{
    private const int ScoreText = 10000, FightsText = 10003;

    [Bound] public Picture emblem = null!, progress = null!;
    [Bound] public Label tierName = null!, score = null!, fights = null!, coins = null!;
    [Bound] public Grid tiers = null!;

    /// <summary>The fights left today.</summary>
    public int surplus;

    protected override void RegistEvent() => Listen(PropIDType.PLAYER_ARENA_TIMES, ShowFights);

    protected override void OnInit()
    {
        var store = ArenaModelVo.Instance;
        var (points, all) = (store.arenaScore, store.PvpRankList);
        (emblem.Name, tierName.Text) = (ArenaModelVo.EmblemOf(store.CurRankId), store.TierName(points));
        score.Text = this.GetText(ScoreText, 4, points);
        coins.Text = $"{RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_COIN)}";
        foreach (var (place, tier) in all.Index().Reverse())
        {
            var (item, next) = (ResourcesManager.Load("ArenaRankItem@01")!.Get<ArenaRankItem>()!, all.ElementAtOrDefault(place + 1));
            item.Node.Put(tiers.Node);
            item.SetData(tier, next);
            if (tier.id == store.CurRankId) progress.Amount = next == null ? 1 : (float)(points - tier.point) / (next.point - tier.point);
        }
        tiers.LayOut();
        ShowFights(null);
    }

    private void ShowFights(object? _)
    {
        surplus = ArenaModelVo.FightsPerDay - RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_TIMES);
        fights.Text = $"{this.GetText(FightsText)}{surplus}/{ArenaModelVo.FightsPerDay}";
    }
}
