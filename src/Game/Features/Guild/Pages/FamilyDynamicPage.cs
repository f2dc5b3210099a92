namespace Lantern.Game.Features.Guild;

/// <summary>The guild's log.</summary>
public class FamilyDynamicPage() : GuildPage(GuildEvents.FamilyDynamicPage1)
{
    [Bound] public LoopPool m_loopPool = null!;

    protected override void Draw() => Store.GuildDynamicInfoList.ShowIn(m_loopPool);
}
