namespace Lantern.Engine;

// Position, turn and scale. Angles are degrees, applied about z, then x, then y.
public sealed partial class Node
{
    private Vector3 _position, _angles, _scale = Vector3.One;
    private Quaternion _turn = Quaternion.Identity;
    private Matrix4x4 _world;
    private bool _worldStale = true;

    public Vector3 Position
    {
        get => _position;
        set
        {
            if (_position == value) return;
            if (_position.Z != value.Z) Stage.Arrangement++;
            _position = value;
            Moved();
        }
    }

    /// <summary>Each angle reads from 0 to below 360.</summary>
    public Vector3 Angles
    {
        get => _angles;
        set
        {
            value = Rotation.Wrap(value);
            if (_angles == value) return;
            (_angles, _turn) = (value, Rotation.FromAngles(value));
            Moved();
        }
    }

    public Quaternion Turn
    {
        get => _turn;
        set
        {
            if (_turn == value) return;
            (_angles, _turn) = (Rotation.ToAngles(value), value);
            Moved();
        }
    }

    public Vector3 Scale
    {
        get => _scale;
        set
        {
            if (_scale == value) return;
            _scale = value;
            Moved();
        }
    }

    public Vector3 WorldPosition
    {
        get => World.Translation;
        set => Position = _parent?.FromWorld(value) ?? value;
    }

    public Quaternion WorldTurn
    {
        get => _parent == null ? _turn : _parent.WorldTurn * _turn;
        set => Turn = _parent == null ? value : Quaternion.Inverse(_parent.WorldTurn) * value;
    }

    public Vector3 WorldAngles
    {
        get => Rotation.ToAngles(WorldTurn);
        set => WorldTurn = Rotation.FromAngles(value);
    }

    public Vector3 WorldScale => _parent == null ? _scale : _parent.WorldScale * _scale;

    /// <summary>From the node's own space to the world; kept until the node or one above it moves.</summary>
    internal ref readonly Matrix4x4 World
    {
        get
        {
            if (_worldStale)
            {
                _world = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_turn);
                _world.Translation = _position;
                if (_parent != null) _world *= _parent.World;
                _worldStale = false;
            }
            return ref _world;
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);

    /// <summary>Along an axis whose scale is 0 the answer is 0.</summary>
    public Vector3 FromWorld(Vector3 point)
    {
        var outer = _parent?.FromWorld(point) ?? point;
        return Divide(Vector3.Transform(outer - _position, Quaternion.Conjugate(_turn)), _scale);
    }

    /// <summary>Turns and scales a direction, without moving it.</summary>
    public Vector3 DirectionToWorld(Vector3 way) => Vector3.TransformNormal(way, World);

    /// <summary>Turns the node's z axis towards a point.</summary>
    public void Face(Vector3 worldPoint)
    {
        var way = worldPoint - WorldPosition;
        if (way != Vector3.Zero) WorldTurn = Rotation.Along(way);
    }

    private void KeepWorldUnder(Node parent)
    {
        var (position, turn, scale) = (WorldPosition, WorldTurn, WorldScale);
        Position = parent.FromWorld(position);
        Turn = Quaternion.Inverse(parent.WorldTurn) * turn;
        Scale = Divide(scale, parent.WorldScale);
    }

    private static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    private void Moved()
    {
        Stage.Movement++;
        if (_worldStale) return;                    // all below a stale node is stale already
        _worldStale = true;
        foreach (var child in _children) child.Moved();
    }
}
