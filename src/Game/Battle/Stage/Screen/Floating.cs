namespace Lantern.Game.Battle.Stage;

/// <summary>
/// Something over the units of a fight that has to be seen: a life bar with the face below it, a sign, a number, speech. Others keep clear
/// of its room. Whatever can give way gets its place from <see cref="Near"/>.
/// </summary>
public class Floating : Component
{
    private const float Edge = 632;

    /// <summary>It would rather move so far than be covered, or cover others, all over.</summary>
    private const float WholeCover = 4000;

    private static readonly List<Floating> Others = [];

    private static readonly Vector2[] Ways = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX, -Vector2.UnitY];

    /// <summary>The room that it takes, around its node and in units of the screen.</summary>
    public Rect room;

    /// <summary>How far it stands from its wish; null until it has found its place.</summary>
    public Vector2? Aside { get; set; }

    private static (float Lowest, float Highest) Stage => ScreenElements.getInstance == null ? (float.MinValue, float.MaxValue)
        : (HudEdge.Ground, BattleUIView.isDazhao ? HudEdge.UnderUltimate : HudEdge.Low);

    /// <summary>
    /// The free place that is nearest to a wish, both from the middle of the screen. Until it is hidden, it stays as far aside as at first,
    /// so that it follows its unit without a hop.
    /// </summary>
    public Vector3 Near(Vector3 wish)
    {
        var start = Inside(At(wish));
        Aside ??= FindWay(start);
        var place = Inside(start with { X = start.X + Aside.Value.X, Y = start.Y + Aside.Value.Y });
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

    private Vector2 FindWay(Rect start)
    {
        var taken = Others.FindAll(other => other != this && other.Node.Alpha > 0).ConvertAll(other => other.At(other.Seen));
        var best = Ways.SelectMany(way => Tries(start, way, taken)).MinBy(Cost);
        return new Vector2(best.X - start.X, best.Y - start.Y);

        // Further down are the bodies of the units, and what happens to them.
        float Cost(Rect place) => MathF.Abs(place.X - start.X) + MathF.Abs(place.Y - start.Y) * (place.Y < start.Y ? 2 : 1)
            + taken.Sum(other => Shared(place, other)) / (place.Width * place.Height) * WholeCover;
    }

    /// <summary>The places that way, each just past what covers the one before, up to the first free one.</summary>
    private static IEnumerable<Rect> Tries(Rect place, Vector2 way, List<Rect> taken)
    {
        while (place == Inside(place))
        {
            yield return place;
            if (taken.FindIndex(other => Shared(place, other) > 1) is not (>= 0 and var index)) yield break;
            var other = taken[index];
            if (way.X == 0) place.Y = other.Y + way.Y * (place.Height + other.Height) / 2;
            else place.X = other.X + way.X * (place.Width + other.Width) / 2;
        }
    }

    private static float Shared(Rect one, Rect other) => one.Within(other) is var both ? both.Width * both.Height : 0;

    private static Rect Inside(Rect place)
    {
        var side = Math.Max(0, Edge - place.Width / 2);
        var (lowest, highest) = Stage;
        var y = Math.Min(Math.Max(place.Y, lowest + place.Height / 2), highest - place.Height / 2);
        return place with { X = Math.Clamp(place.X, -side, side), Y = y };
    }
}
