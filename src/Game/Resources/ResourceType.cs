/*
 * Resource lists store these texts and the loaders compare them, so a changed value no longer
 * matches lists already saved.
 */
namespace Lantern.Game.Resources;

/// <summary>What a resource is.</summary>
public static class ResourceType
{
    public const string Texts = "Texts", ULua = "ULua", Scenes = "Scenes", SceneTarget = "SceneTarget";
    public const string Prefabs = "Prefabs", Behaviors = "Behaviors", ImagePages = "ImagePages", AudioClips = "AudioClips";
    public const string GlobalCommon = "GlobalCommon";
}
