/*
 * Fills the stamina, gold and diamond labels and opens a view from each add button. OnInit draws
 * all three once; from then on the property events paired in Handlers redraw them. The setters
 * read RoleManager afresh and ignore the event's payload.
 */
namespace Lantern.Game.Features.MainCity;

/// <summary>The player's stamina, gold and diamonds.</summary>
public class TopbarPanel : UIBasePanel
{
    private const int PowerDoor = 10, GoldDoor = 11, RechargeDoor = 17;

    [Bound] public Label? m_goldTf, m_moneyTf, m_powerTf;

    private static RoleManager Player => RoleManager.Instance;

    /// <summary>Large amounts are written in millions.</summary>
    public static string ChangeNumber(int value) => CommonFunction.ChangeNumber(value);

    /// <summary>Up to how much stamina refills by itself, at a player level.</summary>
    public static int PowerCap(int level) => ConfigManager.Instance.GetAllPowerDBNode() is { Count: >= 2 } bands
        ? (bands.FindLast(band => band.id <= level) ?? bands[^1]).power
        : 0;

    [Op] public void OnClickPowerAdd() => ModulesManager.Instance.CommonOpenView(PowerDoor);
    [Op] public void OnClickGoldAdd() => ModulesManager.Instance.CommonOpenView(GoldDoor);
    [Op] public void OnClickMoneyAdd() => ModulesManager.Instance.CommonOpenView(RechargeDoor);

    public void SetGold(object? _ = null) => m_goldTf?.Text = ChangeNumber(Player.GetGold());

    public void SetMoney(object? _ = null) => m_moneyTf?.Text = ChangeNumber(Player.GetMoney());

    /// <summary>
    /// The cap comes from the last band in list order whose id is not above the level, or from the
    /// last band of all if none fits. With band ids 1 and 10, level 12 takes band 10.
    /// </summary>
    public void SetPower(object? _ = null) => m_powerTf?.Text = $"{ChangeNumber(Player.GetPower())}/{PowerCap(Player.GetLevel())}";

    protected override void RegistEvent()
    {
        foreach (var (name, handler) in Handlers()) Listen(name, handler);
    }

    protected override void OnInit()
    {
        SetMoney();
        SetGold();
        SetPower();
    }

    /// <summary>
    /// ROLE_LEVEL also leads to SetPower, as the cap after the slash depends on the level.
    /// </summary>
    private (string Name, MethodDelgate Handler)[] Handlers() =>
    [
        (PropIDType.PLAYER_GOLD, SetGold), (PropIDType.PLAYER_MONEY, SetMoney),
        (PropIDType.PLAYER_POWER, SetPower), (PropIDType.ROLE_LEVEL, SetPower),
    ];
}
