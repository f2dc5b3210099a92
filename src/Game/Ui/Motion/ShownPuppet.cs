namespace Lantern.Game.Ui;

/// <summary>
/// A unit's puppet that is only looked at. Its soles stand on this node, and it is as large as the room allows. At each tap it plays
/// another of its motions, also while a fight is paused.
/// </summary>
public class ShownPuppet : Component
{
    private const string Rest = "idle";

    private static readonly string[] Motions = ["victory", "attack", "skill", "jump", "defense"];

    /// <summary>How wide and high it may be.</summary>
    public Vector2 Room = new(110, 136);

    private Node? _figure;
    private string _template = "";
    private int _taps;

    private Puppet? Puppet => _figure?.Below<Puppet>().FirstOrDefault();

    /// <summary>Shows the puppet of a template, or nobody.</summary>
    public void Show(string template)
    {
        if (template == _template) return;
        _figure?.Destroy();
        (_template, _taps, _figure) = (template, 0, Content.HasTemplate(template) ? Content.Make(template, Node) : null);
        if (_figure == null) return;
        _figure.LayerAll(Node.Layer);
        if (Area.Around(_figure, _figure) is { } box)
            _figure.Scale = Vector3.One * Math.Min(Room.X / 2 / Math.Max(-box.Left, box.Right), Room.Y / box.Top);
        Puppet?.Real = true;
        Puppet?.Done.Add(motion =>
        {
            if (motion != Rest) Puppet?.Play(Rest, blend: 0.1f);
        });
    }

    [Op]
    public void OnTap() => Puppet?.Play(Motions[_taps++ % Motions.Length], loop: false, blend: 0.08f);
}
