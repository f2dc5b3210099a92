namespace Lantern.Game.Features.Guild;

/// <summary>The guild screen: the player's guild or, for a player without one, the list of guilds.</summary>
public class FamilyCreatePanel : UIBaseView
{
    /// <summary>The player has founded a guild, has left one, and was taken into one.</summary>
    public const string UI_UPDATE = "FamilyCreatePanel_UI_UPDATE", QUIT = "FamilyCreatePanelQuit", Enter = "FamilyCreateEnter";

    [Bound] public FamilyApplyCreate m_ApplyCreate = null!;
    [Bound] public FamilyGuild m_Guild = null!;

    public FamilyCreatePanel() => m_UIBaseType = UIBaseType.GuildView;

    [Op] public override void OnClose() => this.SecondaryFrame(() => ModulesManager.Instance.ClosePanel(GuildEvents.Family_MODEL_REMOVE));

    /// <summary>Opened from a friend's card, the window shows the posts, whichever tab was open before.</summary>
    [Op]
    public void OnReInit()
    {
        if (FamilyVo.Instance.isFriendToGuild) OnInit();
    }

    protected override void RegistEvent()
    {
        foreach (var change in new[] { UI_UPDATE, QUIT, Enter }) Listen(change, _ => OnInit());
    }

    protected override void OnInit()
    {
        var hasGuild = PersonalShowVo.Instance.Info.isHasGuild;
        (m_Guild.Node.Shown, m_ApplyCreate.Node.Shown) = (hasGuild, !hasGuild);
        if (hasGuild) m_Guild.Open();
        else m_ApplyCreate.Restart();
    }
}
