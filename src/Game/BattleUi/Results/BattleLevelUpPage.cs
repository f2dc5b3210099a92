namespace Lantern.Game.BattleUi;

/// <summary>Lies over the victory when the player has reached a new level, with what every level passed gives and opens.</summary>
public class BattleLevelUpPage : UIBasePanel
{
    private const int LevelText = 9963, RowsInView = 3;

    [Bound] public Label m_level = null!, m_before = null!;
    [Bound] public Grid m_table = null!;

    [Op] public void OnClickLevelUpPage() => Node.Shown = false;

    protected override void OnAwake()
    {
        var (before, now) = (BattleResultVo.Instance.currentPlayerLevel, RoleManager.Instance.GetLevel());
        m_before.SetText(LevelText, 0, before);
        m_level.SetText(LevelText, 0, now);
        var levels = Enumerable.Range(before + 1, Math.Max(now - before, 0))
            .Select(ConfigManager.Instance.GetPlayerDBNode).OfType<PlayerPowerDBNode>().ToList();
        foreach (var item in levels.SelectMany(level => level.resolveReward()).GroupBy(gift => gift.Key))
            AddRow<BattleLevelUpReward>(BattleLevelUpReward.battleLevelUpReward).Init(item.Key, item.Sum(gift => gift.Value));
        foreach (var desc in levels.SelectMany(level => level.resolveDesc()))
            AddRow<BattleLevelUpReward2>(BattleLevelUpReward2.battleLevelUpReward2).Init(desc);
        m_table.Node.Scale = new Vector3(Math.Min(1, (float)RowsInView / m_table.Node.Children.Count));
        m_table.LayOut();
    }

    private T AddRow<T>(string template) where T : Component => GoodsLook.Make<T>(template, m_table.Node);
}
