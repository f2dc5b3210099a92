namespace Lantern.Game.Ui;

/// <summary>
/// A unit's puppet on a page, with its soles on this node. The same one keeps standing there; another hops on. At each tap it plays
/// another of its motions, also while a fight is paused.
/// </summary>
public class StageFigure : Component
{
    private const float Hop = 60, Seconds = 0.4f;
    private const string Rest = "idle";

    private static readonly string[] Motions = ["victory", "attack", "skill", "jump", "defense"];

    /// <summary>How wide and high it may be; it keeps its own size without it.</summary>
    public Vector2 Room;

    /// <summary>Where many stand, a frame with nothing but what the place needs, such as "Figure@01"; they are there at once.</summary>
    public string Frame = "";

    private string _template = "";
    private Node? _figure;
    private int _taps;

    private Puppet? Puppet => _figure?.Below<Puppet>().FirstOrDefault();

    /// <summary>Shows somebody of our side; an unknown id leaves the place free.</summary>
    public void Show(int unit) => Show(ConfigManager.Instance.GetMonsterDBNode(unit) is { } row ? CommonTool.getRoleResID(row.modelID) : "");

    /// <param name="template">A unit's; an empty or unknown one leaves the place free.</param>
    public void Show(string template)
    {
        Node.Shown = Content.HasTemplate(template);
        if (!Node.Shown || template == _template) return;
        _figure?.Destroy();
        (_template, _taps) = (template, 0);
        _figure = Frame == "" ? Content.Make(template, Node) : Content.Use(template, Node, ("frame", Frame, null));
        if (_figure == null || Frame != "") return;
        _figure.LayerAll(Node.Layer);
        if (Room != Vector2.Zero && Area.Around(_figure, _figure) is { } box)
            _figure.Scale = Vector3.One * Math.Min(Room.X / 2 / Math.Max(-box.Left, box.Right), Room.Y / box.Top);
        _figure.Position = Vector3.UnitY * Hop;
        _figure.MoveTo(Vector3.Zero, Seconds, Ease.Bounce).Real = true;
        Puppet?.Real = true;
        Puppet?.Done.Add(motion =>
        {
            if (motion != Rest) Puppet?.Play(Rest, blend: 0.1f);
        });
    }

    /// <summary>Plays a motion once, then stands as before.</summary>
    public void Act(string motion) => Puppet?.Play(motion, loop: false, blend: 0.08f);

    [Op] public void OnTap() => Act(Motions[_taps++ % Motions.Length]);
}
