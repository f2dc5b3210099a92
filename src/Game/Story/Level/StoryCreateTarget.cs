namespace Lantern.Game.Story;

/// <summary>Puts the object that a step of a story names on the stage.</summary>
public static class StoryCreateTarget
{
    public static void CreateTarget(StoryDBNode node)
    {
        if (node.GetMovePos() is not [var place, ..] || RoleProbe.Instance.ccLeader is not { } player) return;
        CreateModel(node.CreateId, place.W != 0 ? place.AsVector3() : player.Node.Position + place.AsVector3(), player.Node.Parent);
    }

    private static void CreateModel(string createId, Vector3 bornPos, Node? stage)
    {
        if (ResourcesManager.Load(createId) is not { } made) return;
        made.Put(stage);
        made.Position = bornPos;
    }
}
