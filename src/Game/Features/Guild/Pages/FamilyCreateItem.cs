namespace Lantern.Game.Features.Guild;

/// <summary>A guild of the list.</summary>
public class FamilyCreateItem : PoolItemBase
{
    private const int ApplyText = 9967, WithdrawText = 9968;

    [Bound] public Picture m_Icon = null!;
    [Bound] public Label m_ID = null!, m_GuildName = null!, _m_Level = null!, m_BossName = null!, m_Curren2 = null!, m_fight = null!;
    [Bound] public Label m_button = null!;

    private GuildInfo _guild = null!;

    public override void SetInit(object obj)
    {
        _guild = (GuildInfo)obj;
        (m_Icon.Name, m_ID.Text, m_GuildName.Text, m_BossName.Text) =
            ($"{_guild.Image}", $"No. {_guild.ID}", _guild.Name, _guild.BossName);
        (_m_Level.Text, m_Curren2.Text, m_fight.Text) = ($"{_guild.Level}", _guild.Curren2, $"{_guild.Prower}");
        m_button.Text = this.GetText(_guild.IsApply ? ApplyText : WithdrawText);
    }

    [Op] public void OnApply() =>
        GuildScreens.Raise(GuildEvents.CS_Request_ApplyForMembership, new[] { _guild.ID, _guild.IsApply ? 1 : 0 });
}
