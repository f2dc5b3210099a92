/*
 * Asks the scene manager for the current scene on each call, so no list outlives a change of scene
 * here. The role getters pass the matching entity list through EntityChangeRole.
 */
namespace Lantern.Game.Battle.Actors;

/// <summary>The entities of the current scene and their figures; empty lists outside a scene.</summary>
public static class MyGetRoleManager
{
    private static Scene? Current => SceneManager.curScene;

    public static List<Entity> GetAllEntity() => Current?.getScenesEntitysFormList() ?? [];
    public static List<Entity> GetNPCEntity() => Current?.getScenesEntitysNPCFormList() ?? [];
    public static List<Entity> GetAllEntityIgnoreRiziz() => Current?.getScenesEntitysFormListIgnoreRiziz() ?? [];

    public static List<Role> GetAllRole() => EntityChangeRole(GetAllEntity());
    public static List<Role> GetNPCRole() => EntityChangeRole(GetNPCEntity());
    public static List<Role> GetAllRoleIgnoreRiziz() => EntityChangeRole(GetAllEntityIgnoreRiziz());

    /// <summary>
    /// Builds a new list in the entities' order, leaving out those without a Role or whose Role is
    /// not Alive(). Callers that need fighters still have to check isDead() themselves.
    /// </summary>
    public static List<Role> EntityChangeRole(List<Entity> entities) =>
        [.. entities.Select(entity => entity.mRole).OfType<Role>().Where(role => role.Alive())];
}
