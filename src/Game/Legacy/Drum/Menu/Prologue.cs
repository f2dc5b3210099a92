namespace Lantern.Game.Legacy.Drum;

/// <summary>The picture and the words before the first play. It goes on to the lesson.</summary>
public class Prologue : Component
{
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
        ZGameClass.LoadScene(DrumBox.Lesson);
    }
}
