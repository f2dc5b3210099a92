namespace Lantern.Game.Features.Competition;

/// <summary>The title of one activity.</summary>
public class ArenaActivityItem : Component
{
    [Bound] public Label title = null!;
    [Bound] public Node m_isFlag = null!, highlight = null!;

    // By the activity's number.
    private static readonly string[] Emblems = ["fair-full-moon", "fair-arena-cup", "fair-double-gold", "fair-harvest"];

    [Bound] public Picture emblem = null!;

    public ArenaActivityInfo m_info = new();

    public void SetInit(ArenaActivityInfo info)
    {
        (m_info, title.Text, m_isFlag.Shown) = (info, ExtensionManager.Said(info.title), info.isFlag);
        emblem.Name = Emblems.ElementAtOrDefault(info.id) ?? Emblems[0];
    }

    [Op] public void OnClick() => Node.Above<ArenaActivityPanel>()!.Select(m_info);
}
