namespace Lantern.Game.BattleUi;

/// <summary>Lies over the victory when the player has reached a new level, with the gifts of every level passed.</summary>
public class BattleLevelUpPage : UIBasePanel
{
    private const int LevelText = 9963;

    [Bound] public Label m_level = null!, m_before = null!;
    [Bound] public Grid m_table = null!;

    [Op] public void OnClickLevelUpPage() => Node.Shown = false;

    protected override void OnAwake()
    {
        var (before, now) = (BattleResultVo.Instance.currentPlayerLevel, RoleManager.Instance.GetLevel());
        m_before.SetText(LevelText, 0, before);
        m_level.SetText(LevelText, 0, now);
        var gifts = Enumerable.Range(before + 1, Math.Max(now - before, 0))
            .SelectMany(level => ConfigManager.Instance.GetPlayerDBNode(level)?.resolveReward() ?? []);
        foreach (var item in gifts.GroupBy(gift => gift.Key)) RewardCell.OfGoods(m_table.Node, item.Key, item.Sum(gift => gift.Value));
        m_table.LayOut();
    }
}
