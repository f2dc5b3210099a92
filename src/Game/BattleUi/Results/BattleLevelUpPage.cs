namespace Lantern.Game.BattleUi;

/// <summary>
/// What a new player level gives, improves and opens. After a sweep it is a page of its own; after a victory it unrolls under the
/// experience, and also names the features that the won level has opened.
/// </summary>
public class BattleLevelUpPage : UIBasePanel
{
    private const int LevelText = 9963;

    [Bound] public Label m_level = null!;
    [Bound] public Label? m_before;
    [Bound] public Grid m_table = null!;

    /// <summary>More lines than these shrink.</summary>
    public int linesInView = 3;

    /// <summary>The features that a win has opened, by the text ids of their names.</summary>
    public static IEnumerable<int> OpenedByTheWin => BattleResultVo.Instance.isFirstWin
        ? (ConfigManager.Instance.GetAllOpenFunctionDBNode() ?? [])
            .Where(row => row.isAdvanceNotice == 1 && ColumnText.Ints(row.parameter, ",") is [_, var level, ..]
                && level == LevelSelectModelVo.Instance.getCurrentLevelId())
            .Select(row => row.nameID)
        : [];

    /// <summary>The next land of the story, if the player's old level was too low for it or the way was barred until this win.</summary>
    public static ChapterDBNode? LandOpenedSince(int level) =>
        LevelSelectModelVo.Instance.NewLand is { } land && (land.limitLevel > level || BattleResultVo.Instance.isFirstWin
            && LevelSelectModelVo.LevelsOf(land.id - 1) is [.., var boss] && boss == LevelSelectModelVo.Instance.getCurrentLevelId())
            ? land : null;

    [Op] public void OnClickLevelUpPage() => Node.Shown = false;

    protected override void OnAwake()
    {
        var (before, now) = (BattleResultVo.Instance.currentPlayerLevel, RoleManager.Instance.GetLevel());
        SDKDataManager.role_level(before, now);
        m_before?.SetText(LevelText, 0, before);
        m_level.SetText(LevelText, 0, now);
        m_level.Node.Parent!.Shown = now > before;
        var levels = Enumerable.Range(before + 1, Math.Max(now - before, 0))
            .Select(ConfigManager.Instance.GetPlayerDBNode).OfType<PlayerPowerDBNode>().ToList();
        var gifts = levels.SelectMany(level => level.resolveReward()).GroupBy(gift => gift.Key).ToList();
        var opened = levels.SelectMany(ActiveSystemVo.Instance.OpenedAt).Concat(OpenedByTheWin.Select(name => $"{name}")).ToList();
        if (LandOpenedSince(before) is { } land)
            AddRow<BattleLevelUpReward2>(BattleLevelUpReward2.battleLevelUpReward2).Init($"{land.nameID}");
        foreach (var item in gifts)
            AddRow<BattleLevelUpReward>(BattleLevelUpReward.battleLevelUpReward).Init(item.Key, item.Sum(gift => gift.Value));

        // A boss brings several levels at once. Then what they open is told first, and the stats only where there is room.
        var growth = SoulMasterVo.Instance.Growth(before, now).ToList();
        var mayAddPoints = !LockFunction.Instance.IsLock(ModuleType.PartnerBagModule);
        (string Name, float By, string Where)[] grown =
        [
            (DisplayLanguage.Pick("属性", "Stats"), growth.SkipLast(1).Sum(line => line.To - line.From), ""),
            (growth[^1].Name, mayAddPoints ? growth[^1].To - growth[^1].From : 0, DisplayLanguage.Pick("：去“伙伴”加", ": see Partners")),
        ];
        var room = linesInView * m_table.PerLine - m_table.Node.Children.Count - opened.Count;
        foreach (var (name, by, where) in grown.Where(line => line.By > 0).Take(Math.Max(room, 0)))
            AddRow<BattleLevelUpReward2>(BattleLevelUpReward2.battleLevelUpReward2).Grow(name, by, where);
        foreach (var name in opened) AddRow<BattleLevelUpReward2>(BattleLevelUpReward2.battleLevelUpReward2).Init(name);
        var lines = (m_table.Node.Children.Count + m_table.PerLine - 1) / m_table.PerLine;
        m_table.Node.Scale *= Math.Min(1, (float)linesInView / Math.Max(lines, 1));
        m_table.LayOut();
    }

    private T AddRow<T>(string template) where T : Component => GoodsLook.Make<T>(template, m_table.Node);
}
