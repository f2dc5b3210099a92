namespace Lantern.Game.Features.Competition;

/// <summary>The player's tier, score and fights left.</summary>
public class ArenaMainInfo : UIBasePanel
{
    private const int ScoreText = 10000, FightsText = 10003;

    [Bound] public Picture emblem = null!, progress = null!;
    [Bound] public Label tierName = null!, score = null!, fights = null!, coins = null!;

    /// <summary>The fights left today.</summary>
    public int surplus;

    protected override void RegistEvent()
    {
        Listen(PropIDType.PLAYER_ARENA_TIMES, ShowFights);
        Listen(PropIDType.PLAYER_ARENA_COIN, ShowCoins);
    }

    protected override void OnInit()
    {
        var store = ArenaModelVo.Instance;
        var (points, tier) = (store.arenaScore, store.GetPvpRankDBNode(store.CurRankId));
        (emblem.Name, tierName.Text) = (ArenaModelVo.EmblemOf(store.CurRankId), store.TierName(points));
        score.Text = this.GetText(ScoreText, 4, points);
        progress.Amount = tier != null && store.PvpRankList.Find(other => other.point > tier.point) is { } next
            ? (float)(points - tier.point) / (next.point - tier.point)
            : 1;
        ShowFights(null);
        ShowCoins(null);
    }

    private void ShowCoins(object? _) => coins.Text = $"{RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_COIN)}";

    private void ShowFights(object? _)
    {
        surplus = ArenaModelVo.FightsPerDay - RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_TIMES);
        fights.Text = $"{this.GetText(FightsText)}{surplus}/{ArenaModelVo.FightsPerDay}";
    }
}
