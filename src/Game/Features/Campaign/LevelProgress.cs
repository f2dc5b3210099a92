namespace Lantern.Game.Features.Campaign;

/// <summary>The chapter's name, and a row of marks that light up as its levels are won.</summary>
public class LevelProgress : Component
{
    [Bound] public Label chapterName = null!;
    [Bound] public List<Picture> points = [];

    public void InitLevels()
    {
        var campaign = LevelSelectModelVo.Instance;
        var chapter = campaign.getCurChapterId();
        if (ConfigManager.Instance.GetChapterDBNode(chapter) is not { } row) return;
        chapterName.Text = DisplayLanguage.Pick($"第{chapter}章 ", $"{chapter}. ") + this.GetText(row.nameID);

        var levels = LevelSelectModelVo.LevelsOf(chapter);
        foreach (var (place, point) in points.Index())
        {
            point.Node.Shown = place < levels.Count;
            var isWon = campaign.isWonLevelByChapterIDAndLevelID(chapter, levels.ElementAtOrDefault(place));
            point.Name = isWon ? "star_bright" : "star_dark";
        }
    }
}
