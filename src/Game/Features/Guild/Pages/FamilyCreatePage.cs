namespace Lantern.Game.Features.Guild;

/// <summary>Asks for a guild's name, and for the gems that it costs.</summary>
public abstract class GuildNamePage(string request, string closer) : GuildDeal(closer)
{
    public const int EmptyText = 610198;

    private const int LongestName = 24, BannedText = 9038, TooLongText = 550079;

    [Bound] public TextInput m_newName = null!;

    public override void OnConfirm()
    {
        var name = m_newName.Text.Trim();
        if (name.Contains(',') || ChatSystemVo.CheckWords(name)) this.CreateTipsText(BannedText);
        else if (name.Length > LongestName) this.CreateTipsText(TooLongText);
        else if (name == "") this.CreateTipsText(EmptyText);
        else GuildScreens.Raise(request, name);
    }
}

/// <summary>Founds a guild.</summary>
public class FamilyCreatePage() : GuildNamePage(GuildEvents.CS_Requset_CreateGuild, GuildEvents.DestroyFamilyCreatePage)
{
    protected override void OnInit() => ShowPrice(ConfigManager.Instance.GetGuildNode(1)!.consumption);
}

/// <summary>Renames the guild.</summary>
public class FamilyReNamePage() : GuildNamePage(GuildEvents.CS_Request_ModifyGuildName, GuildEvents.FamilyReNamePageDESTROY)
{
    protected override void OnInit() => ShowPrice(CommonTool.ToInt32(ConfigManager.Instance.GetConfigureNodeByName("GuildNameCost")?.parameter));
}

/// <summary>Edits the notice.</summary>
public class FamilyReNoticePage() : GuildPopup(GuildEvents.FamilyReNoticePageDESTROY)
{
    [Bound] public TextInput m_newName = null!;

    [Op]
    public void OnConfirm()
    {
        if (m_newName.Text == "") this.CreateTipsText(GuildNamePage.EmptyText);
        else GuildScreens.Raise(GuildEvents.CS_Request_ModifyNotice, m_newName.Text);
    }

    protected override void OnInit() => m_newName.Text = Store.m_familyInfo.Notice;
}
