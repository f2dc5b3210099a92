namespace Lantern.Game.App;

/// <summary>The back key: with a platform account signed in, the platform asks whether to leave.</summary>
public class GameExitManager : Component
{
    /// <summary>The game's own exit box is open.</summary>
    [Lasts(One.Login)] public static bool isOpen;

    protected override void OnFrame()
    {
        if (Keys.Down("Escape") && !isOpen && SDKConfig.isLogined) SDKManager.ExitSDK();
    }
}
