namespace Lantern.Game.Tests;

public class PictureBookScene : TestScene
{
    private int _fights;

    private static TurningView? Book => UIManager.Instance.GetPanel(TurningView.Template) as TurningView;

    protected override void Open() => TurningView.Tell(1002, DiaryDBNodeType.start, () => _fights++);

    [Fact]
    public void QuickTurnsEndOnTheRightPictureAndTheLastPageLeadsOnOnce()
    {
        Play(0.5f);
        var book = Book!;
        foreach (var key in "Left Right Right Right Left".Split(' '))
        {
            Stage.Press(key);
            Play(0.1f);
        }
        book.onChangeLanguage();
        Play(1);
        Assert.Equal("page_2", book.basePage.page.Name);
        Assert.StartsWith("The river", book.basePage.text.Text);
        for (var press = 0; press < 10; press++)
        {
            Stage.Press("Return");
            Play(0.2f);
        }
        Assert.Equal((1, null), (_fights, Book));
    }

    [Fact]
    public void BackingOutDoesNotFightAndALevelWithoutPagesGoesOnAtOnce()
    {
        Play(0.5f);
        Tap("back");
        Play(0.2f);
        Assert.Equal((0, null), (_fights, Book));
        TurningView.Tell(1003, DiaryDBNodeType.start, () => _fights++);
        Assert.Equal((1, null), (_fights, Book));
    }
}
