namespace Lantern.Game.Features.Guild;

/// <summary>A guild of the list: a banner in the colour of its flag.</summary>
public class FamilyCreateItem : PoolItemBase
{
    private const int ApplyText = 9967, WithdrawText = 9968;
    private const int Colours = 5;
    private const float SwaySeconds = 2.2f, SwayStep = 0.3f, RestSeconds = 0.8f;

    [Bound] public Picture m_Icon = null!, m_Cloth = null!;
    [Bound] public TurnTween m_Sway = null!;
    [Bound] public Label m_ID = null!, m_GuildName = null!, _m_Level = null!, m_BossName = null!, m_Curren2 = null!, m_fight = null!;
    [Bound] public Label m_button = null!;

    private GuildInfo m_GuildInfo = null!;
    private float _pressedAt = -RestSeconds;

    /// <summary>The colour of a flag's cloth: five colours in turn, and each row of five flags begins one colour further.</summary>
    public static int ColourOf(int flag) => (flag + flag / Colours) % Colours;

    public override void SetInit(object obj)
    {
        var guild = m_GuildInfo = (GuildInfo)obj;
        (m_Icon.Name, m_ID.Text, m_GuildName.Text, m_BossName.Text) = ($"{guild.Image}", $"ID {guild.ID}", guild.Name, guild.BossName);
        (_m_Level.Text, m_Curren2.Text, m_fight.Text) =
            (Contenders.Level(guild.Level), guild.Curren2, CommonFunction.ChangeNumber(guild.Prower));
        (m_Cloth.Name, m_Sway.Length) = ($"banner_{ColourOf(guild.Image)}", SwaySeconds + guild.ID % 3 * SwayStep);
        m_button.Text = this.GetText(guild.IsApply ? ApplyText : WithdrawText);
    }

    /// <summary>A second tap right after the first is ignored, so that it does not withdraw the application.</summary>
    [Op]
    public void OnApply()
    {
        if (Now.Real - _pressedAt < RestSeconds) return;
        _pressedAt = Now.Real;
        GuildScreens.Raise(GuildEvents.CS_Request_ApplyForMembership, new[] { m_GuildInfo.ID, m_GuildInfo.IsApply ? 1 : 0 });
    }
}
