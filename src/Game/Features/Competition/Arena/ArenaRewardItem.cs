namespace Lantern.Game.Features.Competition;

/// <summary>The row of one chest mission.</summary>
public class ArenaRewardItem : Component
{
    [Bound] public Label title = null!, progress = null!;
    [Bound] public Node taken = null!, btnFetch = null!;
    [Bound] public Grid rewards = null!;

    private int _missionId;

    public void InitUI(ArenaRewardInfo info)
    {
        var mission = info.Mission;
        (_missionId, title.Text, progress.Text) = (info.ConfigId, this.GetText(mission.nameID), $"{info.fightCount}/{mission.count}");
        (taken.Shown, btnFetch.Shown) = (info.canFetch == ArenaRewardInfo.Taken, info.canFetch == ArenaRewardInfo.Ready);
        progress.Node.Shown = !taken.Shown && !btnFetch.Shown;
        var drops = mission._dropID.Select(id => EntityManager.getInstance().getDropDBNodeById(ColumnText.Int(id)));
        RewardList.Show(rewards, [.. drops.Select(drop => GoodsVO.Of(drop.item, drop.count))]);
    }

    [Op] public void OnFetch() => DispatchMethod.dispatchEvent(CompetitionEvents.Chest_CS_Fetch, _missionId);
}
