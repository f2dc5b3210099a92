namespace Lantern.Game.Features.Guild;

/// <summary>The list of guilds, with its search.</summary>
public class FamilyApplyCreate() : GuildPage(UI_UPDATE)
{
    public const string UI_UPDATE = "FamilyApplyCreateUI_UPDATE";

    private const int EmptyTexts = 250003;
    private const float FirstBanner = -484;

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public TextInput InputFind = null!;

    /// <summary>All guilds are shown, and not what was searched for.</summary>
    public bool IsDataRecovery = true;

    [Op] public void OnCreate() => GuildScreens.Open<FamilyCreatePage>();

    /// <summary>Searching for nothing brings back the list of all guilds.</summary>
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
        var guilds = Store.GetGuildApplyList();
        m_loopPool.Show(guilds);

        // A few banners are centred.
        var middle = FirstBanner + (guilds.Count - 1) * m_loopPool.m_LMgrid!.Cell.X / 2;
        m_loopPool.Node.Position = Vector3.UnitX * Math.Max(-middle, 0);
    }

    private static void AskForMore()
    {
        if (!Store.isDoneGuildApplyList) GuildScreens.Raise(GuildEvents.CS_Request_GuildList, Store.GuildApplyList.Count);
    }
}
