namespace Lantern.Game.Features.Guild;

/// <summary>A guild of the list.</summary>
public class FamilyCreateItem : PoolItemBase
{
    private const int ApplyText = 9967, WithdrawText = 9968;

    [Bound] public Picture m_Icon = null!;
    [Bound] public Label m_ID = null!, m_GuildName = null!, _m_Level = null!, m_BossName = null!, m_Curren2 = null!, m_fight = null!;
    [Bound] public Label m_button = null!;

    private GuildInfo m_GuildInfo = null!;

    public override void SetInit(object obj)
    {
        var guild = m_GuildInfo = (GuildInfo)obj;
        (m_Icon.Name, m_ID.Text, m_GuildName.Text, m_BossName.Text) = ($"{guild.Image}", $"No. {guild.ID}", guild.Name, guild.BossName);
        (_m_Level.Text, m_Curren2.Text, m_fight.Text) = ($"{guild.Level}", guild.Curren2, CommonFunction.ChangeNumber(guild.Prower));
        m_button.Text = this.GetText(guild.IsApply ? ApplyText : WithdrawText);
    }

    [Op] public void OnApply() =>
        GuildScreens.Raise(GuildEvents.CS_Request_ApplyForMembership, new[] { m_GuildInfo.ID, m_GuildInfo.IsApply ? 1 : 0 });
}
