namespace Lantern.Game.Features.Competition;

/// <summary>The title of one activity.</summary>
public class ArenaActivityItem : Component
{
    [Bound] public Label title = null!;
    [Bound] public Node m_isFlag = null!, highlight = null!;

    public ArenaActivityInfo m_info = new();

    public void SetInit(ArenaActivityInfo info) =>
        (m_info, title.Text, m_isFlag.Shown) = (info, ArenaActivityVo.Said(info.title), info.isFlag);

    [Op] public void OnClick() => Node.Above<ArenaActivityPanel>()!.Select(m_info);
}
