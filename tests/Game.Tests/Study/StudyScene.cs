namespace Lantern.Game.Tests;

/// <summary>The rules that the study's texts must keep, and the room as a scene.</summary>
public class StudyScene : TestScene
{
    protected override void Open()
    {
        StartInterface();
        new TestWorld().Login();
        Show(StudyView.Template);
    }

    [Fact]
    public void BothLanguagesOfAStoryMarkTheSameFourWords()
    {
        foreach (var id in Enumerable.Range(1, 8).SelectMany(land => Enumerable.Range(1000 * land + 1, 3)))
        {
            var story = StudyModule.PlotRow(id)!;
            var words = new PlotText(story.text_cn).Words;
            Assert.Equal(4, words.Distinct().Count());
            Assert.Equal(words.Order(), new PlotText(story.text_en).Words.Order());
            Assert.DoesNotContain('*', story.text_cn + story.text_en);
        }
    }

    [Fact]
    public void QuestionsHaveFourDifferentOptionsAndNoUsualPlaceForTheRightOne()
    {
        var rows = ConfigManager.Instance.getAllQuestionNode().Values.Where(row => row.question_text != "").ToList();
        Assert.All(rows, row => Assert.Equal(4, QuestionPage.Of(row).Options.DistinctBy(option => option.Content).Count()));
        Assert.All(rows.CountBy(row => row.answer), place => Assert.InRange(place.Value, rows.Count / 6, rows.Count / 3));
    }
}
