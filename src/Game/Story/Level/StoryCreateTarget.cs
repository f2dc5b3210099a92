namespace Lantern.Game.Story;

/// <summary>Puts the object that a step of a story names on the stage.</summary>
public static class StoryCreateTarget
{
    public static void CreateTarget(StoryDBNode node)
    {
        if (node.GetMovePos() is not [var place, ..] || RoleProbe.Instance.ccLeader is not { } player) return;
        if (ResourcesManager.Load(node.CreateId) is not { } made) return;
        made.Put(player.Node.Parent);
        made.Position = place.W != 0 ? place.AsVector3() : player.Node.Position + place.AsVector3();
    }
}
