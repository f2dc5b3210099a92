namespace Lantern.Game.Features.Guild;

/// <summary>The list of guilds, with its search.</summary>
public class FamilyApplyCreate() : GuildPage(GuildEvents.FamilyApplyCreateUI_UPDATE)
{
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public TextInput InputFind = null!;

    [Op] public void OnCreate() => GuildScreens.Open<FamilyCreatePage>();

    [Op]
    public void OnSearch()
    {
        if (InputFind.Text == "") Store.GuildApplyList.Restart();
        else GuildScreens.Raise(GuildEvents.CS_Request_SearchGuildList, InputFind.Text);
    }

    protected override void Draw() => Store.GuildApplyList.ShowIn(m_loopPool);
}
