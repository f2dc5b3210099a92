namespace Lantern.Game.Resources;

/// <summary>Where a resource is loaded from.</summary>
public static class LoadType
{
    public const string Local = "Local", Inside = "Inside", Web = "Web", SceneTarget = "SceneTarget";
}
