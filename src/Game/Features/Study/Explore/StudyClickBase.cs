namespace Lantern.Game.Features.Study;

/// <summary>The props of the study that move when they are tapped.</summary>
public enum StudyClickType { None, Book, Camera, Basketball, Juggle, CurtainUp, CurtainDown }

/// <summary>A prop that moves and makes a sound when it is tapped. The curtain comes down and goes up again.</summary>
public class StudyClickBase : Component
{
    [Bound] public Node? CurtainUp, CurtainDown;

    public StudyClickType thisClickType;

    [Op] public void OnClickCurtainUp() => Draw(isDown: true);
    [Op] public void OnClickCurtainDown() => Draw(isDown: false);

    public void PlayAnimation()
    {
        Sound();
        Node.Get<StudyClickAnimation>()?.PlayAnimation();
    }

    private void Draw(bool isDown)
    {
        thisClickType = isDown ? StudyClickType.CurtainDown : StudyClickType.CurtainUp;
        Sound();
        CurtainUp?.Shown = !isDown;
        CurtainDown?.Shown = isDown;
    }

    private void Sound() => AudioManager.Instance.PlaySound(AudioType.Sound_UI, thisClickType switch
    {
        StudyClickType.Book => "CG_PageTurningSound_01",
        StudyClickType.Camera => "zoom_in_picture",
        StudyClickType.Basketball => "p1002_to_hit",
        StudyClickType.Juggle => "shaking",
        _ => "drawer_opened",
    });
}

/// <summary>Shows a series of pictures, and stays at the last one.</summary>
public class StudyClickAnimation : Component
{
    public List<string> frames = [];
    public float gapTimes = 0.2f;

    public void PlayAnimation()
    {
        StopRoutines();
        Run(Play(Node.Get<HomeProp>()!));
    }

    private IEnumerator<Rest> Play(HomeProp prop)
    {
        foreach (var frame in frames)
        {
            prop.Show(frame);
            yield return Rest.Seconds(gapTimes);
        }
    }
}
