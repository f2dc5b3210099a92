namespace Lantern.Game.Ui;

/// <summary>Properties of the player; a member's name is that of the property and of the event of its change.</summary>
public enum PropUpdateType
{
    Default, PLAYER_GOLD, PLAYER_MONEY, PLAYER_EXP, PLAYER_POWER, PLAYER_ARENA_COIN, PLAYER_VIP, ROLE_FIGHT, PLAYER_ARENA_TIMES,
    PLAYER_GUILDCONTRIBUTION, ROLE_LEVEL, PLAYER_EXCHANGE_GOLD, ROLE_LEVELROLE_LEVEL,
}

/// <summary>A plain number, or stamina over its cap.</summary>
public enum PropShowType { Default, POWER }

/// <summary>Keeps the label on its node at the value of one property of the player.</summary>
public class PropUpdate : UIBasePanel
{
    public PropUpdateType m_UpdateType;
    public PropShowType m_PropShowType;

    private Label? m_value => Node.Get<Label>();

    public void UpDateValue(object? _)
    {
        var value = RoleManager.Instance.GetAttrValue(m_UpdateType.ToString());
        m_value?.Text = m_PropShowType == PropShowType.POWER ? $"{value}/{StaminaCap()}" : CommonFunction.ChangeNumber(value);
    }

    protected override void RegistEvent()
    {
        if (m_UpdateType != PropUpdateType.Default) Listen(m_UpdateType.ToString(), UpDateValue);
    }

    protected override void OnInit() => UpDateValue(null);

    // Each row holds from its own level up to that of the next.
    private static int StaminaCap()
    {
        var rows = ConfigManager.Instance.GetAllPowerDBNode();
        if (rows.Count < 2) return 0;
        var level = RoleManager.Instance.GetAttrValue(nameof(PropUpdateType.ROLE_LEVEL));
        return (rows.FindLast(row => row.id <= level) ?? rows[^1]).power;
    }
}
