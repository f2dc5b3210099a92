namespace Lantern.Game.Features.Study;

/// <summary>A prop of the study that only plays along: it hops when tapped, or gives way to its other look.</summary>
public class StudyClickBase : Component
{
    /// <summary>The name of the picture that takes turns with its own, as a drawn curtain with an open one.</summary>
    public string OtherLook = "";

    [Op]
    public void OnClick()
    {
        if (OtherLook != "" && Node.Get<Picture>() is { } picture) (picture.Name, OtherLook) = (OtherLook, picture.Name);
        else
        {
            Node.Scale = new Vector3(1.2f, 0.7f, 1);
            Node.ScaleTo(Vector3.One, 0.6f, Ease.Bounce);
        }
    }
}
