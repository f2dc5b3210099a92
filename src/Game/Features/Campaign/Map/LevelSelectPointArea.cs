namespace Lantern.Game.Features.Campaign;

/// <summary>The levels of the current chapter, each on its stop of the land's road.</summary>
public class LevelSelectPointArea : Component
{
    private const float PopSeconds = 0.3f, PopInterval = 0.04f;

    [Bound] public List<LevelPoint> m_points = [];

    /// <summary>Moves to a land and lets the points spring up along its road.</summary>
    public void InitData(LevelChapterItem land)
    {
        Node.Position = land.Node.Position;
        for (var place = 0; place < Math.Min(m_points.Count, land.stops.Count); place++)
        {
            var point = m_points[place];
            point.InitPointNumber(place + 1);
            (point.Node.Position, point.Node.Scale) = (new Vector3(land.stops[place], 0), Vector3.Zero);
            point.Node.ScaleTo(Vector3.One, PopSeconds, Ease.OutBack).Wait = place * PopInterval;
        }
    }

    public void ResetPoints()
    {
        var campaign = LevelSelectModelVo.Instance;
        foreach (var (point, levelId) in m_points.Zip(LevelSelectModelVo.LevelsOf(campaign.getCurChapterId())))
            point.ResetUI(campaign.RecordOf(levelId));
    }
}
