namespace Lantern.Game.Features.MainCity;

/// <summary>
/// Gives the city the colours and trees of its land. Petals drift by day, and by night what glows in that land.
/// </summary>
public class CitySeason : Component
{
    private static readonly string[] CommonTrees = ["tree_round", "tree_peach"];

    /// <summary>One for each chapter.</summary>
    public List<Season> seasons = [];

    /// <summary>Deepens the ground, so that figures and houses stand out from it.</summary>
    public Color dayCloth = Color.White, nightCloth = Color.White;

    [Bound] public Particles leaves = null!;

    /// <summary>What drifts by night, one for each chapter.</summary>
    [Bound] public List<Particles> sparks = [];

    /// <summary>The chapter of the city's map. While the chapter map is open, the current chapter is the one shown there.</summary>
    public int chapter = LevelSelectModelVo.Instance.getCurChapterId();

    public Season? Current => seasons.ElementAtOrDefault(chapter - 1);

    /// <param name="ending">The ending of the map's picture names at this time of day, such as "-night".</param>
    public void Dress(MapView map, string ending, bool isDay)
    {
        leaves.Node.Shown = isDay;
        foreach (var (land, glow) in sparks.Index()) glow.Node.Shown = !isDay && land == chapter - 1;
        if (Current is not { } season) return;
        leaves.Color = season.drift;
        map.Node.Need<Picture>().Look.Color = isDay ? dayCloth : nightCloth;
        map.Node.Need<Picture>().Look.Flash = isDay ? season.wash : season.night;
        if (season.tree == "") return;
        foreach (var (item, tree) in map.dicSeneItemsByLevel)
        {
            if (CommonTrees.Contains(Path.GetFileNameWithoutExtension(item.picName)))
                tree.Children[0].Need<Picture>().Image = Content.Image(leaves.Pack, season.tree + ending);
        }
    }

    public class Season
    {
        /// <summary>The colours that lie over the ground by day and by night, and those of the petals and the lamps.</summary>
        public Color wash, night, drift, lamp;

        /// <summary>What the common trees turn into; without it they stay as they are.</summary>
        public string tree = "";
    }
}
