namespace Lantern.Engine;

/// <summary>
/// Tells its clicks and changes the face of the picture on its node. A face that is not named is looked for under the picture's
/// name with "_pressed", "_hover" or "_disabled". Without a pressed face the button shrinks a little under the finger.
/// </summary>
public class Button : Component
{
    private readonly Image?[] _faces = new Image?[3];
    private (string Pack, string Name, string Pressed, string Hover, string Disabled) _facesFor;
    private Picture? _picture;
    private bool _down, _over;

    public Calls<Node> Clicks { get; } = new();

    /// <summary>The name of the picture at rest.</summary>
    [NotCopied]
    public string Normal
    {
        get => Node.Get<Picture>()?.Name ?? "";
        set => Node.Get<Picture>()?.Name = value;
    }

    public string Pressed { get; set; } = "";
    public string Hover { get; set; } = "";

    /// <summary>Shown while the button or its box is not enabled.</summary>
    public string Disabled { get; set; } = "";

    internal bool IsDown => _down && Enabled;

    /// <summary>What is shown in place of the picture's own image.</summary>
    internal Image? Face
    {
        get
        {
            if (!Enabled || Node.Get<Box>() is { Enabled: false }) return Faces[2];
            return _down ? Faces[0] : _over ? Faces[1] : null;
        }
    }

    internal bool LooksGray => !Enabled && Face == null;

    private Image?[] Faces
    {
        get
        {
            if (_picture is not { Name.Length: > 0 } picture) return _faces;
            var wanted = (picture.Pack, picture.Name, Pressed, Hover, Disabled);
            if (_facesFor == wanted) return _faces;
            _facesFor = wanted;
            (_faces[0], _faces[1], _faces[2]) = (Find(Pressed, "_pressed"), Find(Hover, "_hover"), Find(Disabled, "_disabled"));
            return _faces;
        }
    }

    [Op]
    public virtual void OnClick()
    {
        if (Enabled) Clicks.Tell(Node);
    }

    [Op] public void OnPress(bool down) => _down = down;

    [Op] public void OnHover(bool over) => _over = over;

    protected override void OnMade()
    {
        _picture = Node.Get<Picture>();
        _picture?.Button = this;
    }

    protected override void OnHidden() => _down = _over = false;

    protected override void OnGone() => _picture?.Button = null;

    private Image? Find(string name, string ending) => Content.FindImage(_picture!.Pack, name == "" ? _picture.Name + ending : name);
}
