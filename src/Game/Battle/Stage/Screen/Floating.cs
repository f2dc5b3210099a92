namespace Lantern.Game.Battle.Stage;

/// <summary>
/// Something over the units of a fight that has to be seen: a life bar with the face below it, a sign, a number, speech. Others keep clear
/// of its room. Whatever can give way gets its place from <see cref="Near"/>.
/// </summary>
public class Floating : Component
{
    private const float Edge = 632;

    /// <summary>Farther from its unit, it would seem to belong to another one.</summary>
    private const float Reach = 260;

    /// <summary>It would rather move so far than be covered, or cover others, all over.</summary>
    private const float WholeCover = 1000;

    /// <summary>Whatever stays for long looks for another place when this share of it has been covered.</summary>
    private const float Covered = 0.05f;

    private const float LooksEvery = 0.15f, Glide = 12, GlideOfANumber = 24;

    /// <summary>What must be seen counts for so many others.</summary>
    private const float Weight = 4;

    /// <summary>A corner that others touch, in square units, is still seen.</summary>
    private const float Touch = 400;

    private static readonly List<Floating> Others = [];

    /// <summary>The room that it takes, around its node and in units of the screen.</summary>
    public Rect room;

    /// <summary>
    /// It asks the player for something: the sign of a great blow, or what the level wants solved, such as a cloud's face or a lamp.
    /// </summary>
    public bool mustBeSeen;

    /// <summary>Two numbers on each other would read as one, so they keep apart above all.</summary>
    public bool isNumber;

    private Vector2? _aside;
    private Vector2 _goal;
    private float _looksAt;

    /// <summary>How far it stands from its wish; null until it has found its place.</summary>
    public Vector2? Aside
    {
        get => _aside;
        set => (_aside, _goal) = (value, value ?? default);
    }

    private static (float Lowest, float Highest) Stage => ScreenElements.getInstance == null ? (float.MinValue, float.MaxValue)
        : (HudEdge.Ground, BattleUIView.isDazhao ? HudEdge.UnderUltimate : HudEdge.Low);

    /// <summary>Whether it hides what must be seen. Then a mere remark is not shown.</summary>
    public bool IsInTheWay => At(Seen) is var place
        && Others.Exists(other => other != this && other.mustBeSeen && other.Node.Alpha > 0 && Shared(place, other.At(other.Seen)) > Touch);

    /// <summary>
    /// The free place that is nearest to a wish, both from the middle of the screen. It stays as far aside as at first, so that it follows
    /// its unit without a hop; if others come to cover it, it glides to another place.
    /// </summary>
    public Vector3 Near(Vector3 wish)
    {
        var start = Inside(At(wish));
        if (_aside is not { } aside) aside = _goal = FindWay(start);
        else if (Now.Real >= _looksAt && Cover(Inside(Moved(start, _goal)), Taken(start)) > Covered) _goal = FindWay(start);
        if (Now.Real >= _looksAt) _looksAt = Now.Real + LooksEvery;
        aside = Vector2.Lerp(aside, _goal, 1 - MathF.Exp(-(isNumber ? GlideOfANumber : Glide) * Now.RealStep));
        _aside = aside;
        var place = Inside(Moved(start, aside));
        return new Vector3(place.X - room.X, place.Y - room.Y, 0);
    }

    protected override void OnShown()
    {
        Aside = null;
        Others.Add(this);
    }

    protected override void OnHidden() => Others.Remove(this);

    private Vector3 Seen => AppConfig.Instance.mElements is var layer && (layer.Parent is not { } screen || Node.IsWithin(screen))
        ? layer.FromWorld(Node.WorldPosition)
        : ScreenPlaces.get3dTo2D(Node, layer, UIManager.Instance.UICamera, ScreenElements.getInstance?.mCameraMove);

    private Rect At(Vector3 place) => room with { X = place.X + room.X, Y = place.Y + room.Y };

    /// <summary>The room that it takes, or will take once it has arrived: two that give way at the same time would meet again.</summary>
    private Rect Kept => Moved(At(Seen), _aside is { } aside ? _goal - aside : default);

    private static Rect Moved(Rect place, Vector2 way) => place with { X = place.X + way.X, Y = place.Y + way.Y };

    /// <summary>The rooms of others within reach.</summary>
    private List<(Rect Room, float Weight)> Taken(Rect start)
    {
        var around = start with { Width = start.Width + 2 * Reach, Height = start.Height + 2 * Reach };
        return Others.FindAll(other => other != this && other.Node.Alpha > 0)
            .ConvertAll(other => (Room: other.Kept, other.mustBeSeen || (isNumber && other.isNumber) ? Weight : 1))
            .FindAll(other => Shared(around, other.Room) > 0);
    }

    private Vector2 FindWay(Rect start)
    {
        var taken = Taken(start);
        // A place that touches others on two sides is the nearest one in its corner.
        var across = taken.SelectMany(other => Beside(start.X, other.Room.X, (start.Width + other.Room.Width) / 2))
            .Append(start.X).Distinct().ToList();
        var up = taken.SelectMany(other => Beside(start.Y, other.Room.Y, (start.Height + other.Room.Height) / 2))
            .Append(start.Y).Distinct().ToList();
        var best = start;
        var least = Cost(start);
        foreach (var x in across)
        {
            foreach (var y in up)
            {
                var place = start with { X = x, Y = y };
                if (Far(place) >= least || place != Inside(place) || Cost(place) is var cost && cost >= least) continue;
                (best, least) = (place, cost);
            }
        }
        return new Vector2(best.X - start.X, best.Y - start.Y);

        float Cost(Rect place) => Far(place) + Cover(place, taken) * WholeCover;

        // Further down are the bodies of the units, and what happens to them.
        float Far(Rect place) => MathF.Abs(place.X - start.X) + MathF.Abs(place.Y - start.Y) * (place.Y < start.Y ? 3 : 1);
    }

    private static IEnumerable<float> Beside(float start, float other, float apart) =>
        ((IEnumerable<float>)[other - apart, other + apart]).Where(place => MathF.Abs(place - start) <= Reach);

    /// <summary>The share of a place that others take.</summary>
    private static float Cover(Rect place, List<(Rect Room, float Weight)> taken) =>
        taken.Sum(other => other.Weight * Shared(place, other.Room)) / (place.Width * place.Height);

    private static float Shared(Rect one, Rect other) => one.Within(other) is var both ? both.Width * both.Height : 0;

    private static Rect Inside(Rect place)
    {
        var side = Math.Max(0, Edge - place.Width / 2);
        var (lowest, highest) = Stage;
        var y = Math.Min(Math.Max(place.Y, lowest + place.Height / 2), highest - place.Height / 2);
        return place with { X = Math.Clamp(place.X, -side, side), Y = y };
    }
}
