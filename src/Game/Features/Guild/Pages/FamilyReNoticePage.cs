/*
 * Opens with the present notice in the input, and raises the change request once the edited text
 * passes the checks in OnConfirm.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Edits the notice.</summary>
public class FamilyReNoticePage() : GuildPopup(GuildEvents.FamilyReNoticePageDESTROY)
{
    private const int LongestNotice = 256;

    [Bound] public TextInput m_newName = null!;

    [Op]
    public void OnConfirm()
    {
        // Exactly 256 is accepted and 257 refused. Length counts UTF-16 units, so a character
        // outside the basic plane takes two.
        if (m_newName.Text.Length > LongestNotice) DisplayLanguage.Tip("公告最多 256 个字。", "A notice has 256 letters at most.");
        else if (m_newName.Text == "") this.CreateTipsText(GuildNamePage.EmptyText);
        else GuildScreens.Raise(GuildEvents.CS_Request_ModifyNotice, m_newName.Text);
    }

    protected override void OnInit() => m_newName.Text = DisplayLanguage.Half(Store.m_familyInfo.Notice);
}
