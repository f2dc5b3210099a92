namespace Lantern.Game.Features.Campaign;

/// <summary>One land on the chapter map: its picture, its weather and the stops of its road.</summary>
public class LevelChapterItem : Component
{
    private static readonly Color Dusk = new(0.62f, 0.7f, 1), Blaze = new(0.95f, 0.5f, 0.42f);

    [Bound] public Picture m_level_bg = null!;

    /// <summary>Where the levels stand, in order.</summary>
    public List<Vector2> stops = [];
    public ChapterDBNode? curChapterNode;

    public void SetDate(ChapterDBNode node) => (curChapterNode, m_level_bg.Name) = (node, node.background);

    /// <summary>On the harder roads the same land has another colour.</summary>
    public void ShowRoad(LevelSelectModelVo.LevelType kind) => m_level_bg.Color = kind switch
    {
        LevelSelectModelVo.LevelType.Elitist => Dusk,
        LevelSelectModelVo.LevelType.Hell => Blaze,
        _ => Color.White,
    };
}
