namespace Lantern.Game.Story;

/// <summary>Shows rows of the bubble table over its actor, one after another.</summary>
public class RoleDialogueCreator : Component
{
    private const float LineSeconds = 2;

    private Queue<int> _lines = [];

    public void ReStart(IEnumerable<int> bubbleIds)
    {
        _lines = new Queue<int>(bubbleIds);
        Cancel(LoopFuntion);
        LoopFuntion();
    }

    private void LoopFuntion()
    {
        if (!_lines.TryDequeue(out var id)) return;
        BubbleControl.Instance.ShowRoleBubble(Node.Get<Role>(), id);
        Later(LoopFuntion, FightTime.ToRead(LineSeconds));
    }
}
