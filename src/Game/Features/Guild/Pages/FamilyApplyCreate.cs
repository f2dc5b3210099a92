namespace Lantern.Game.Features.Guild;

/// <summary>The list of guilds, with its search.</summary>
public class FamilyApplyCreate() : GuildPage(GuildEvents.FamilyApplyCreateUI_UPDATE)
{
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public TextInput InputFind = null!;

    private const int EmptyTexts = 250003;

    private bool _isSearch;

    [Op] public void OnCreate() => GuildScreens.Open<FamilyCreatePage>();

    /// <summary>An empty field leads back from what was found.</summary>
    [Op]
    public void OnSearch()
    {
        var wasSearch = _isSearch;
        _isSearch = InputFind.Text != "";
        if (!_isSearch && !wasSearch) this.CreateTipsText(EmptyTexts, 1);
        else if (!_isSearch) Store.GuildApplyList.Restart();
        else GuildScreens.Raise(GuildEvents.CS_Request_SearchGuildList, InputFind.Text);
    }

    protected override void Draw() => Store.GuildApplyList.ShowIn(m_loopPool);
}
