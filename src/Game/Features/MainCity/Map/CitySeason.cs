namespace Lantern.Game.Features.MainCity;

/// <summary>Gives the city the colours of the current chapter's land, and lets petals drift by day and fireflies by night.</summary>
public class CitySeason : Component
{
    private const string CommonTree = "tree_round";
    private const float NightWash = 0.4f;

    /// <summary>One for each chapter.</summary>
    public List<Season> seasons = [];

    /// <summary>Deepens the ground, so that figures and houses stand out from it.</summary>
    public Color dayCloth = Color.White, nightCloth = Color.White;

    [Bound] public Particles leaves = null!, fireflies = null!;

    /// <param name="ending">The ending of the map's picture names at this time of day, such as "-night".</param>
    public void Dress(MapView map, string ending, bool isDay)
    {
        (leaves.Node.Shown, fireflies.Node.Shown) = (isDay, !isDay);
        if (seasons.ElementAtOrDefault(LevelSelectModelVo.Instance.getCurChapterId() - 1) is not { } season) return;
        leaves.Color = season.drift;
        map.Node.Need<Picture>().Look.Color = isDay ? dayCloth : nightCloth;
        map.Node.Need<Picture>().Look.Flash = season.wash with { A = season.wash.A * (isDay ? 1 : NightWash) };
        foreach (var (_, tree) in map.dicSeneItemsByLevel.Where(item => item.Key.picName.StartsWith(CommonTree, StringComparison.Ordinal)))
        {
            tree.Children[0].Need<Picture>().Image = Content.Image(leaves.Pack, season.tree + ending);
        }
    }

    /// <summary>The colour that lies over the ground, that of the petals, and what the round trees turn into.</summary>
    public class Season
    {
        public Color wash, drift;
        public string tree = CommonTree;
    }
}
