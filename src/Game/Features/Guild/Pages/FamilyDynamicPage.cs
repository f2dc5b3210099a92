namespace Lantern.Game.Features.Guild;

/// <summary>The guild's log.</summary>
public class FamilyDynamicPage() : GuildPage(UI_UPDATE)
{
    public const string UI_UPDATE = "FamilyDynamicPage1";

    private const int FewRows = 4;

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Node m_Quiet = null!;

    protected override void Draw()
    {
        m_loopPool.m_function = AskForMore;
        m_loopPool.Show(Store.GetGuildDynamicInfo());
        m_Quiet.Shown = Store.GuildDynamicInfoList.Count <= FewRows;
    }

    private static void AskForMore()
    {
        if (!Store.isDoneDynamic) GuildScreens.Raise(GuildEvents.CS_Request_DynamicList, Store.GuildDynamicInfoList.Count);
    }
}
