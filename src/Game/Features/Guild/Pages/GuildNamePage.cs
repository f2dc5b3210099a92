namespace Lantern.Game.Features.Guild;

/// <summary>Asks for a guild's name, and for the gems that it costs.</summary>
public abstract class GuildNamePage(string request, string closer) : GuildDeal(closer)
{
    public const int EmptyText = 610198;

    private const int LongestName = 24, BannedText = 9038, TooLongText = 550079;

    [Bound] public TextInput m_newName = null!;

    // The player can type at once.
    protected override void OnInit() => Pointer.Selected = m_newName.Node;

    public override void OnConfirm()
    {
        var name = m_newName.Text.Trim();
        if (name.Contains(',') || ChatSystemVo.CheckWords(name)) this.CreateTipsText(BannedText);
        else if (name.Length > LongestName) this.CreateTipsText(TooLongText);
        else if (name == "") this.CreateTipsText(EmptyText);
        else GuildScreens.Raise(request, name);
    }
}
