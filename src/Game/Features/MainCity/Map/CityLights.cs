namespace Lantern.Game.Features.MainCity;

/// <summary>The lamps and lit windows of the city: from dusk on each throws a pool of light on the ground, and glows itself.</summary>
public class CityLights : Component
{
    // Depths: between the ground and what stands on it, and just in front of the lamp itself.
    private const float OnTheGround = -40, BeforeTheLamp = -0.004f;

    /// <summary>The pictures of the map that give light.</summary>
    public List<Light> lights = [];

    /// <summary>The originals, which are copied for each light.</summary>
    [Bound] public Picture pool = null!, flame = null!;

    private bool _isPlaced;

    /// <param name="strength">0 puts them out.</param>
    /// <param name="color">Their own if it is null.</param>
    public void Show(MapView map, float strength, Color? color)
    {
        (Node.Shown, Node.Alpha) = (strength > 0, strength);
        if (!Node.Shown) return;
        PlaceAll(map);
        if (color is { } light)
            foreach (var picture in Node.Below<Picture>()) picture.Color = light with { A = picture.Alpha };
    }

    private void PlaceAll(MapView map)
    {
        if (_isPlaced) return;
        _isPlaced = true;
        foreach (var (item, node) in map.dicSeneItemsByLevel)
        {
            var name = Path.GetFileNameWithoutExtension(item.picName);
            if (lights.Find(light => light.picture == name) is not { } light) continue;
            var corners = node.Children[0].Need<Picture>().Corners;
            var (left, right, foot, top) =
                (corners.Min(one => one.X), corners.Max(one => one.X), corners.Min(one => one.Y), corners.Max(one => one.Y));
            Place(pool, new Vector3((left + right) / 2, foot + light.reach / 8, OnTheGround), light.reach);
            if (light.height > 0)
                Place(flame, new Vector3((left + right) / 2, float.Lerp(foot, top, light.height),
                    node.Children[0].WorldPosition.Z + BeforeTheLamp), light.reach / 3);
        }
    }

    private void Place(Picture original, Vector3 place, float width)
    {
        var copy = original.Node.Copy(Node);
        (copy.Shown, copy.WorldPosition) = (true, place);
        var picture = copy.Need<Picture>();
        (picture.Width, picture.Height) = (width, width * original.Height / original.Width);
        picture.Look.Glow = true;
    }

    /// <summary>How wide its light is, and how high its flame is, as a share of the picture's height; 0 shows no flame.</summary>
    public class Light
    {
        public string picture = "";
        public float reach = 300, height;
    }
}
