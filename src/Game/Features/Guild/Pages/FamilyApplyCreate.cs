namespace Lantern.Game.Features.Guild;

/// <summary>The list of guilds, with its search.</summary>
public class FamilyApplyCreate() : GuildPage(UI_UPDATE)
{
    public const string UI_UPDATE = "FamilyApplyCreateUI_UPDATE";

    private const int EmptyTexts = 250003;

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public TextInput InputFind = null!;

    /// <summary>All guilds are shown, and not what was searched for.</summary>
    public bool IsDataRecovery = true;

    [Op] public void OnCreate() => GuildScreens.Open<FamilyCreatePage>();

    /// <summary>An empty field leads back from what was found.</summary>
    [Op]
    public void OnSearch()
    {
        var (wasWhole, sought) = (IsDataRecovery, InputFind.Text);
        IsDataRecovery = sought == "";
        if (!IsDataRecovery) GuildScreens.Raise(GuildEvents.CS_Request_SearchGuildList, sought);
        else if (wasWhole) this.CreateTipsText(EmptyTexts, 1);
        else Restart();
    }

    public void Restart()
    {
        Store.GuildApplyList.Clear();
        Store.isDoneGuildApplyList = false;
        AskForMore();
    }

    protected override void Draw()
    {
        m_loopPool.m_function = AskForMore;
        m_loopPool.Show(Store.GetGuildApplyList());
    }

    private static void AskForMore()
    {
        if (!Store.isDoneGuildApplyList) GuildScreens.Raise(GuildEvents.CS_Request_GuildList, Store.GuildApplyList.Count);
    }
}
