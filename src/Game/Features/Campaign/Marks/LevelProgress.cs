namespace Lantern.Game.Features.Campaign;

/// <summary>
/// The chapter's name, how many of its levels are won, and a row of marks, one for each level: a drum, or the head of a captain or elite.
/// The bar below them moves along the row as levels are won.
/// </summary>
public class LevelProgress : Component
{
    private const float BarSpeed = 0.5f;

    /// <summary>In place of the number of wins, until the server has sent the chapter.</summary>
    private const int Unknown = -1;

    [Bound] public Label chapterName = null!, counted = null!;
    [Bound] public List<Picture> points = [];
    [Bound] public List<CaptainItem> CaptainItems = [];
    [Bound] public List<EliteItem> EliteItems = [];
    [Bound] public Slider m_Progress = null!;

    private (int Chapter, int Won, bool English) _drawn;
    private float _goal;

    /// <summary>Changes are played only where the player can see them.</summary>
    public static bool IsWatched => !UIManager.Instance.HasView(UIBaseType.ScreenModule) && !LoadingView.isShow;

    public void InitLevels(int chapter)
    {
        var campaign = LevelSelectModelVo.Instance;
        var now = (chapter, campaign.GetChapterInfoById(chapter)?.GetAllWonLevelDataByLevelId().Count ?? Unknown, Content.English);
        // While the chapter map is open, the current chapter is the one shown there.
        if (now == _drawn || LevelSelectPanel.Open != null || ConfigManager.Instance.GetChapterDBNode(chapter) is not { } row) return;
        var isNewChapter = chapter != _drawn.Chapter || _drawn.Won == Unknown;
        _drawn = now;
        var levels = LevelSelectModelVo.LevelsOf(chapter).ConvertAll(campaign.RecordOf);
        chapterName.Text = levels is [var first, ..] && LevelTexts.RoadOf(first) is { } road
            ? $"{road} · " + DisplayLanguage.Pick($"第{first.levelNode!.AreaID}章", $"Chapter {first.levelNode!.AreaID}")
            : DisplayLanguage.Pick($"第{chapter}章 ", $"{chapter}. ") + this.GetText(row.nameID);
        foreach (var (place, point) in points.Index())
        {
            point.Node.Shown = place < levels.Count;
            point.Name = levels.ElementAtOrDefault(place)?.isWon == true ? "level_point_normal" : "level_point_lock";
        }
        counted.Text = $"{levels.Count(level => level.isWon)}/{levels.Count} " + DisplayLanguage.Pick("关", "levels");
        Place(CaptainItems, levels.FindAll(level => level.Is(LevelDBNode.LevelType.caption)), isNewChapter);
        Place(EliteItems, levels.FindAll(level => level.Is(LevelDBNode.LevelType.elite)), isNewChapter);
        _goal = levels.Count == 0 ? 1 : (float)levels.Count(level => level.isWon) / levels.Count;
        if (isNewChapter) m_Progress.Value = _goal;
    }

    protected override void OnFrame()
    {
        if (m_Progress.Value < _goal && IsWatched) m_Progress.Value = Math.Min(_goal, m_Progress.Value + BarSpeed * Now.GameStep);
    }

    private void Place(IEnumerable<LevelMark> marks, List<LevelData> levels, bool atOnce)
    {
        foreach (var (place, mark) in marks.Index())
        {
            mark.Node.Shown = place < levels.Count;
            if (!mark.Node.Shown) continue;
            mark.Node.Put(points[levels[place].levelIndex].Node);
            mark.SetData(levels[place], atOnce);
        }
    }
}
