/*
 * Carries the poses of a motion over to one node. For each picture of the motion, Begin resets the
 * wanted pose to rest, Take overwrites what the tracks change, and Show mixes and applies it. Hold
 * comes first when a motion starts, since Show blends from the pose it keeps.
 */
namespace Lantern.Engine;

/// <summary>A node that a puppet moves: how it stands at rest, and how it stood when the present motion began.</summary>
internal sealed class Limb
{
    private readonly Node _node;
    private readonly Channel _channels;
    private readonly Widget? _widget;
    private readonly Vector3 _joint;
    private Pose _rest, _before, _shown, _wanted;

    public Limb(Node node, Channel channels, Limb? restsLike)
    {
        (_node, _channels, _widget) = (node, channels, node.Get<Widget>());
        _joint = new Vector3((_widget as Part)?.Joint ?? Vector2.Zero, 0);
        var color = _widget?.Color ?? Color.White;
        var (tint, picture) = (new Vector3(color.R, color.G, color.B), (_widget as Picture)?.Name ?? "");
        // A copied node may stand in mid-motion, so its limb takes the rest pose of the limb it is
        // given.
        _rest = restsLike?._rest ?? new Pose(node.Position, Signed(node.Angles), node.Scale, node.Alpha, tint, picture, node.Shown);
        _shown = _rest;
    }

    /// <summary>The next motion blends in from what is shown now.</summary>
    public void Hold() => _before = _shown with { Angles = Signed(Rotation.Wrap(_shown.Angles)) };

    /// <summary>
    /// What no track of this motion sets thus returns to rest.
    /// </summary>
    public void Begin() => _wanted = _rest;

    public void Take(Track track, float time)
    {
        var value = track.At(time);
        switch (track.Channel)
        {
            // W is 0 for a flat key, which keeps the z of rest.
            case Channel.Move: _wanted.Position = value.AsVector3() with { Z = value.W > 0 ? value.Z : _rest.Position.Z }; break;
            case Channel.Turn: _wanted.Angles = value.AsVector3(); break;
            case Channel.Scale: _wanted.Scale = value.AsVector3(); break;
            case Channel.Fade: _wanted.Alpha = value.X; break;
            case Channel.Tint: _wanted.Tint = value.AsVector3(); break;
            default:
                // Texts do not blend: the last key reached counts. A picture's name also shows the
                // node.
                var text = track.Texts[track.KeyAt(time)];
                _wanted.Shown = text != "false";
                if (text is not ("true" or "false")) _wanted.Picture = text;
                break;
        }
    }

    /// <summary>Shows the pose taken; below 1, <paramref name="share"/> mixes it with the one held.</summary>
    public void Show(float share)
    {
        if (!_node.Alive()) return;
        // Tint, picture and visibility are not mixed; they change at once.
        _shown = share >= 1 ? _wanted : _wanted with
        {
            Position = Vector3.Lerp(_before.Position, _wanted.Position, share),
            Angles = Vector3.Lerp(_before.Angles, _wanted.Angles, share),
            Scale = Vector3.Lerp(_before.Scale, _wanted.Scale, share),
            Alpha = float.Lerp(_before.Alpha, _wanted.Alpha, share),
        };
        if (Moves(Channel.Turn)) _node.Angles = _shown.Angles;
        if (Moves(Channel.Scale)) _node.Scale = _shown.Scale;
        // Keeps the joint in place, so angles and scale must be set before. With joint (10, 0),
        // scale 1 and a half turn, the node shifts by (20, 0).
        if (_joint != Vector3.Zero) _node.Position = _shown.Position + _joint - Vector3.Transform(_joint * _node.Scale, _node.Turn);
        else if (Moves(Channel.Move)) _node.Position = _shown.Position;
        if (Moves(Channel.Tint)) _widget?.Color = new Color(_shown.Tint.X, _shown.Tint.Y, _shown.Tint.Z, _widget.Alpha);
        if (Moves(Channel.Fade)) _node.Alpha = _shown.Alpha;
        if (!Moves(Channel.Show)) return;
        if (_widget is Picture picture && picture.Name != _shown.Picture) picture.Name = _shown.Picture;
        _node.Shown = _shown.Shown;
    }

    /// <summary>
    /// Brings angles to between -180 and 180, so that blends take the short way: 350 becomes -10.
    /// </summary>
    private static Vector3 Signed(Vector3 angles) => angles - 360 * Vector3.Round(angles / 360);

    private bool Moves(Channel channel) => (_channels & channel) != 0;

    private record struct Pose(Vector3 Position, Vector3 Angles, Vector3 Scale, float Alpha, Vector3 Tint, string Picture, bool Shown);
}
