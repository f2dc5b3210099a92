namespace Lantern.Game.Ui;

/// <summary>
/// A unit's puppet on a page, with its feet on this node. A new puppet hops on; one that is already there stays as it is. Each tap plays
/// its next motion, even while a fight is paused.
/// </summary>
public class StageFigure : Component
{
    private const float Hop = 60, Seconds = 0.4f;
    private const string Rest = "idle";

    private static readonly string[] Motions = ["victory", "attack", "skill", "jump", "defense"];

    /// <summary>The greatest width and height of the puppet; without them it keeps its own size.</summary>
    public Vector2 Room;

    /// <summary>For pages with many figures: a frame with only the needed motions, such as "Figure@01". They don't hop on.</summary>
    public string Frame = "";

    private string _template = "";
    private Node? _figure;
    private int _taps;

    private Puppet? Puppet => _figure?.Below<Puppet>().FirstOrDefault();

    /// <summary>Shows the unit with this id; for an unknown id the place stays empty.</summary>
    public void Show(int unit) =>
        Show(ConfigManager.Instance.GetMonsterDBNode(unit) is { } row ? CommonTool.getRoleResID(row.modelID) : "");

    /// <param name="template">The template of a unit; for an empty or unknown one the place stays empty.</param>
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
