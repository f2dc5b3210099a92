namespace Lantern.Game.Features.Guild;

/// <summary>Asks before the player leaves the guild, and tells what stays behind.</summary>
public class FamilyQuitItem() : GuildPopup(GuildEvents.FamilyQuitItemDESTROY)
{
    private const int LeaveText = 610064;

    [Bound] public Label m_Des = null!;

    [Op] public void OnConfirm() => GuildScreens.Raise(GuildEvents.CS_Request_Exit);

    protected override void OnInit() => m_Des.Text = this.GetText(LeaveText) + $"{Store.m_familyInfo.MyMembers}".In(colour.NotEnough);
}
