namespace Lantern.Game.Features.Campaign;

/// <summary>The button of one road on the chapter map. Its badge tells of a waiting star box, or of a new land.</summary>
public class LevelButton : Component
{
    [Bound] public Node m_chosen = null!;
    [Bound] public RedPointItem m_badge = null!;
    public LevelSelectModelVo.LevelType m_index;

    public void Show(LevelSelectModelVo.LevelType current)
    {
        m_chosen.Shown = current == m_index;
        m_badge.InitData(m_index);
    }
}
