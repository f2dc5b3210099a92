namespace Lantern.Game.Features.Campaign;

/// <summary>One land on the chapter map: its picture, its weather and the stops of its road.</summary>
public class LevelChapterItem : Component
{
    [Bound] public Picture m_level_bg = null!;

    /// <summary>Where the levels stand, in order.</summary>
    public List<Vector2> stops = [];
    public ChapterDBNode? curChapterNode;

    public void SetDate(ChapterDBNode node) => curChapterNode = node;

    /// <summary>The harder roads are walked later in the day.</summary>
    public void ShowRoad(LevelSelectModelVo.LevelType kind)
    {
        m_level_bg.Name = curChapterNode!.background + kind switch
        {
            LevelSelectModelVo.LevelType.Elitist => "-elite",
            LevelSelectModelVo.LevelType.Hell => "-nightmare",
            _ => "",
        };
        m_level_bg.Prepare();
    }
}
