namespace Lantern.Game.BattleUi;

/// <summary>The victory: one after the other the stars light up, the rewards drop in and the experience grows.</summary>
public class BattleWinerPage : UIBasePanel
{
    // On the beat of the fanfare.
    private const float BannerSeconds = 0.5f, StarSeconds = 0.25f, RewardSeconds = 0.125f;

    private static readonly string[] StarSounds = ["sound_colour1", "sound_colour2", "sound_colour3"];

    [Bound] public List<Node> stars = [];
    [Bound] public List<StarGoal> goals = [];
    [Bound] public BattleRewardBar rewardBar = null!;
    [Bound] public BattleResultHero m_battleHero = null!;
    [Bound] public Node buttons = null!;

    private bool _hurried;

    /// <summary>A tap while the rewards come in only hurries them: the player may still be drumming.</summary>
    [Op]
    public void CloseDefeatPanel()
    {
        _hurried = true;
        if (buttons.Shown) VictoryPanel.Begin();
    }

    protected override void OnInit()
    {
        if (LevelSelectModelVo.Instance.GetCurrentLevelDBNode() is { } level) Run(Present(level));
        else buttons.Shown = true;
    }

    private static List<ItemInfo> GetReward(LevelDBNode level)
    {
        var reward = BattleResultVo.Instance.ShownReward;
        var goods = reward?.goodsMap ?? PVEManager.Instance.getEnterCopyInfo(level.id).BossDrop ?? [];
        List<ItemInfo> items = [.. goods.Select(entry => new ItemInfo(entry.Key, entry.Value))];
        if (reward?.coin > 0) items.Insert(0, new ItemInfo(GoodsID.Gold, reward.coin));
        return items.FindAll(item => ConfigManager.Instance.GetItemDBNodeByID(item.id) != null);
    }

    private IEnumerator<Rest> Present(LevelDBNode level)
    {
        StarGoal.Show(goals, level, PVEManager.Instance.curFinishStarMap.ContainsKey);
        rewardBar.Init(level);
        m_battleHero.SetData();
        yield return Rest.Real(BannerSeconds);

        foreach (var (star, sound) in stars.Zip(StarSounds).Take(goals.Count(goal => goal.Earned)))
        {
            star.Shown = true;
            BattleResultPanel.PlaySound(sound);
            yield return Beat(StarSeconds);
        }
        foreach (var item in GetReward(level))
        {
            rewardBar.Add(item);
            BattleResultPanel.PlaySound("coin", MusicSpaceType.itemAudioClip);
            yield return Beat(RewardSeconds);
        }
        m_battleHero.Grow();
        yield return Rest.Until(() => m_battleHero.IsDone);
        if (m_battleHero.isUpData) DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_RESULT_SHOW_RIZIZ);
        buttons.Shown = true;

        Rest Beat(float seconds) => _hurried ? Rest.Frame : Rest.Real(seconds);
    }
}
