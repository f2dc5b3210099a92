namespace Lantern.Game.Ui;

/// <summary>What the tip pop-ups share.</summary>
public abstract class TipsModule : ModuleBase
{
    /// <summary>The newest pop-up cannot be closed by a tap.</summary>
    [Lasts(One.Login)] public static bool isLockPanel;
}
