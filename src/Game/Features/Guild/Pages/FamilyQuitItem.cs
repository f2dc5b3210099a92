/*
 * Composes the warning once from the store's guild data when the popup opens, and raises the exit
 * request when the player confirms.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Asks before the player leaves the guild, and says what stays behind.</summary>
public class FamilyQuitItem() : GuildPopup(GuildEvents.FamilyQuitItemDESTROY)
{
    private const int LeaveText = 610064, HeirText = 610201, LastText = 610208;

    [Bound] public Label m_Des = null!;

    [Op] public void OnConfirm() => GuildScreens.Raise(GuildEvents.CS_Request_Exit);

    protected override void OnInit()
    {
        var guild = Store.m_familyInfo;
        m_Des.Text = this.GetText(LeaveText) + $"{guild.MyMembers}".In(colour.NotEnough);
        // Post 1 is the master, who gets a second line: LastText when Heir is empty, otherwise
        // HeirText with the heir's name.
        if (guild.post != 1) return;
        m_Des.Text += "\n" + (guild.Heir == "" ? this.GetText(LastText) : this.GetText(HeirText, 0, guild.Heir.In(colour.othersName)));
    }
}
