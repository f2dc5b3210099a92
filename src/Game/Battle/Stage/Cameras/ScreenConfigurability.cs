namespace Lantern.Game.Battle.Stage;

/// <summary>How the screen relates to the design size. The window always shows the design area, so the two are alike.</summary>
public static class ScreenConfigurability
{
    public const float standard_width = 1280, standard_height = 720;

    public static float GetInitAspectRatio => standard_width / standard_height;
    public static float GetLocalAspectRatio => GameData.ScreenSize.X / GameData.ScreenSize.Y;

    /// <summary>Above 1 on a screen narrower than the design, below 1 on a wider one.</summary>
    public static float GetAspectRatio => GetInitAspectRatio / GetLocalAspectRatio;

    public static float GetAspectRatioLimit => Math.Max(GetAspectRatio, 1 / GetAspectRatio);
}
