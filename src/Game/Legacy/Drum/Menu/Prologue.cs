namespace Lantern.Game.Legacy.Drum;

/// <summary>The picture and the words before the first play. It goes on to the lesson, or to the play for those who have had it.</summary>
public class Prologue : Component
{
    private const string Lesson = "DrumLesson";
    private const float Seconds = 12;

    private bool _over;

    protected override void OnFirst()
    {
        Node.Search("NextBtn")!.Get<Button>()!.Clicks.Add(_ => GoOn());
        Later(GoOn, Seconds);
    }

    private void GoOn()
    {
        if (_over) return;
        _over = true;
        var isTaught = ZGameClass.getGuiSuc(GameData.guiFight) || !Content.HasTemplate(Lesson);
        ZGameClass.LoadScene(isTaught ? DrumBox.Fight : Lesson);
    }
}
