namespace Lantern.Game.Ui;

/// <summary>A unit's puppet on a page. The same one keeps standing there; another hops on.</summary>
public class StageFigure : Component
{
    private const float Hop = 60, Seconds = 0.4f;

    private string _template = "";
    private Node? _figure;

    /// <summary>Shows somebody of our side; an unknown id leaves the place free.</summary>
    public void Show(int unit) => Show(ConfigManager.Instance.GetMonsterDBNode(unit) is { } row ? CommonTool.getRoleResID(row.modelID) : "");

    /// <param name="template">A unit's; an empty one leaves the place free.</param>
    public void Show(string template)
    {
        Node.Shown = template != "";
        if (template == "" || template == _template) return;
        _figure?.Destroy();
        (_template, _figure) = (template, Content.Make(template, Node));
        if (_figure == null) return;
        _figure.LayerAll(Node.Layer);
        _figure.Position = Vector3.UnitY * Hop;
        _figure.MoveTo(Vector3.Zero, Seconds, Ease.Bounce);
    }

    /// <summary>Plays a motion once, then stands as before.</summary>
    public void Act(string motion)
    {
        if (_figure?.Below<Puppet>() is not [var puppet, ..]) return;
        puppet.Play(motion, loop: false);
        puppet.Done.Set(_ => puppet.Play("idle"));
    }
}
