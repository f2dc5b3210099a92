namespace Lantern.Game.Features.Study;

/// <summary>The curtain of the study's window, which a tap lets down or draws up again.</summary>
public class StudyClickBase : Component
{
    [Bound] public Node CurtainUp = null!, CurtainDown = null!;

    [Op] public void OnClickCurtainUp() => (CurtainUp.Shown, CurtainDown.Shown) = (false, true);
    [Op] public void OnClickCurtainDown() => (CurtainUp.Shown, CurtainDown.Shown) = (true, false);
}

/// <summary>A prop that plays a row of pictures when it is tapped, and keeps the last.</summary>
public class StudyClickAnimation : Component
{
    public List<string> frames = [];
    public float gapTimes = 0.2f;

    [Op]
    public void PlayAnimation()
    {
        StopRoutines();
        Run(Play(Node.Get<Picture>()!));
    }

    private IEnumerator<Rest> Play(Picture picture)
    {
        foreach (var frame in frames)
        {
            picture.Name = frame;
            picture.NativeSize();
            yield return Rest.Seconds(gapTimes);
        }
    }
}
