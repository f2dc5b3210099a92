namespace Lantern.Game.Features.Study;

/// <summary>A prop of the study that gives way to its other look when it is tapped, as a drawn curtain to an open one.</summary>
public class StudyClickBase : Component
{
    /// <summary>The name of the picture that takes turns with its own.</summary>
    public string OtherLook = "";

    [Op]
    public void OnClick()
    {
        var picture = Node.Get<Picture>()!;
        (picture.Name, OtherLook) = (OtherLook, picture.Name);
    }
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
