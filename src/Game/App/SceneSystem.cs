using System.Xml.Linq;

namespace Lantern.Game.App;

/// <summary>Reads the scene catalogue and hands every map to the scene manager.</summary>
public class SceneSystem : Component
{
    public static SceneSystem? instance;

    public static SceneSystem? getInstance() => instance;

    protected override void OnMade()
    {
        instance = this;
        foreach (var scene in Read(Content.Text("scenes") ?? throw new FileNotFoundException("The scene catalogue is missing.")))
        {
            SceneManager.getInstance()!.addScene(scene);
        }
    }

    public void unLockCurrentScene(object? payload = null)
    {
        if (SceneManager.curScene is not { } scene) return;
        scene.setSceneLock(false);
        DispatchMethod.dispatchEvent(WorldEvents.UNLOCK_CURRENT_SCENE);
    }

    /// <summary>
    /// The scenes of a catalogue. An entry with <c>like="133"</c> takes the floor, pictures and outlines of that map, except for the
    /// pictures that belong to its monsters, and may add pictures of its own.
    /// </summary>
    public static IEnumerable<Scene> Read(string catalogue)
    {
        var entries = XElement.Parse(catalogue).Elements().ToList();
        foreach (var entry in entries)
        {
            var layout = entry.Attribute("like") is { } like ? entries.First(other => Text(other, "id") == like.Value) : entry;
            Scene scene = (string?)entry.Attribute("sceneType") == "0" ? new MainSceneModel() : new FightSceneModel();
            scene._id = Int(entry, "id");
            scene._sceneName = Text(entry, "Name");
            ReadLayout(scene, layout);
            if (layout != entry)
            {
                scene.sceneItems.RemoveAll(item => item.levelID >= 0);
                scene.sceneItems.AddRange(entry.Elements("items").SelectMany(Items));
            }
            yield return scene;
        }
    }

    private static void ReadLayout(Scene scene, XElement entry)
    {
        scene._fileName = Text(entry, "filename");
        (scene._mapWidth, scene._mapheight) = (Int(entry, "mapwidth"), Int(entry, "mapheight"));
        if ((int?)entry.Attribute("bornX") is { } x && (int?)entry.Attribute("bornY") is { } y) scene._bornTile = new Vector2(x, y);

        var floor = Child(entry, "floor");
        (scene._tileWidth, scene._tileHeight) = (Int(floor, "tileWidth"), Int(floor, "tileHeight"));
        (scene._row, scene._col) = (Int(floor, "row"), Int(floor, "col"));
        (scene._ltTileX, scene._ltTileY) = (Int(floor, "ltTileX"), Int(floor, "ltTileY"));
        (scene._rtTileX, scene._rtTileY) = (Int(floor, "rtTileX"), Int(floor, "rtTileY"));
        (scene._lbTileX, scene._lbTileY) = (Int(floor, "lbTileX"), Int(floor, "lbTileY"));
        (scene._rbTileX, scene._rbTileY) = (Int(floor, "rbTileX"), Int(floor, "rbTileY"));
        if (!string.IsNullOrWhiteSpace(floor.Value)) scene.BuildFloor(floor.Value);

        scene.sceneItems = [.. Items(Child(entry, "items"))];
        scene.boxColiders = Outlines(entry);
    }

    private static IEnumerable<SceneItem> Items(XElement list) => list.Elements("item").Select(ReadItem);

    private static SceneItem ReadItem(XElement item) => new()
    {
        picName = Text(item, "file"),
        picPos = new Vector3(Pair(item, "px", "py"), (float?)item.Attribute("pz") ?? 0),
        offest = new Vector3(Pair(item, "xoffset", "yoffset"), (float?)item.Attribute("zoffset") ?? 0),
        tile = new Vector2(Int(item, "ix"), Int(item, "iy")),
        levelID = Int(item, "levelID"),
        says = (int?)item.Attribute("says") ?? 0,
        boxColiders = Outlines(item),
    };

    private static List<List<BoxColliderItem>> Outlines(XElement owner) =>
    [
        .. owner.Elements("boxColiders").Elements().Select(polygon =>
            polygon.Elements().Select(corner => new BoxColliderItem(Pair(corner, "px", "py"), Int(corner, "id"))).ToList()),
    ];

    private static XElement Child(XElement parent, string name) => parent.Element(name) ?? throw Lacks(parent, name);

    private static string Text(XElement element, string name) => element.Attribute(name)?.Value ?? throw Lacks(element, name);

    private static int Int(XElement element, string name) => int.Parse(Text(element, name));

    private static Vector2 Pair(XElement element, string x, string y) => new(float.Parse(Text(element, x)), float.Parse(Text(element, y)));

    private static FormatException Lacks(XElement element, string name) => new($"scenes: a <{element.Name}> has no \"{name}\".");
}
