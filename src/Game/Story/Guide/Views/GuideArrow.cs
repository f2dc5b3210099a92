namespace Lantern.Game.Story;

/// <summary>A sign with a few words beside a target.</summary>
public class GuideArrow : Component
{
    public const string Template = "GuideArrow@01";

    [Bound] public Picture m_bg = null!;
    [Bound] public Label m_label = null!;

    private Vector3 _target;

    /// <summary>Hangs the sign on its target, unseen until it has something to say.</summary>
    public void Setup(Node parent)
    {
        Node.Put(parent);
        (Node.Position, Node.Scale, Node.Alpha) = (Vector3.Zero, Vector3.One, 0);
        _target = parent.Get<Box>()?.Size ?? Vector3.Zero;
    }

    /// <summary>Shows the step's words on the side that its "arrowType" names: right, left, below or above.</summary>
    public void SetData(GuideDBNode step)
    {
        m_label.Text = DisplayLanguage.Pick(step.descripe, step.descripeEN);
        var (across, up) = ((_target.X + m_bg.Width) / 2, (_target.Y + m_bg.Height) / 2);
        Node.Position = step.arrowType switch
        {
            1 => new Vector3(across, 0, 0), 2 => new Vector3(-across, 0, 0), 3 => new Vector3(0, -up, 0), 4 => new Vector3(0, up, 0),
            _ => Node.Position,
        };
        (Node.Shown, Node.Alpha) = (true, 1);
    }

    public void Dispose() => Node.Destroy();
}

/// <summary>Calls back when its node is tapped.</summary>
public class GuideOnClick : Component
{
    public Action? m_OnClickTarget;

    [Op] public void OnClick() => m_OnClickTarget?.Invoke();
}
