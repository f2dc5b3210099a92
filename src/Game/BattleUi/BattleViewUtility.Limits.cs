namespace Lantern.Game.BattleUi;

public static partial class BattleViewUtility
{
    /// <summary>The limits of the attributes in battle.</summary>
    public static Limits Limits { get; } = new(constant => ConfigManager.Instance.GetConfigureNodeByName(constant)?.parameter);
}
