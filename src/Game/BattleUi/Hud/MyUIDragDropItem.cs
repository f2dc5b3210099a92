namespace Lantern.Game.BattleUi;

/// <summary>A handle that moves its target within a rectangle or, as a token, takes its target off the stage when let go.</summary>
public class MyUIDragDropItem : DragItem
{
    private const float DeathDelay = 0.5f;

    public Node? target;

    /// <summary>Two opposite corners of the rectangle.</summary>
    public Vector3 ClampPosition1, ClampPosition2;

    public bool isDragDelete;

    public bool IsHeld { get; private set; }

    private static LevelData Level => LevelSelectModelVo.Instance.RecordOf(LevelSelectModelVo.Instance.getCurrentLevelId());

    protected override void OnFirst()
    {
        if (target != null && !isDragDelete) Node.Position = target.Position;
    }

    protected override void StartDragging() => IsHeld = true;

    protected override void OnMoved(Vector2 way)
    {
        if (!isDragDelete && PVEManager.Instance.newMode) return;
        base.OnMoved(way);
        var (least, most) = (Vector3.Min(ClampPosition1, ClampPosition2), Vector3.Max(ClampPosition1, ClampPosition2));
        if ((isDragDelete ? Node : target) is not { } moved) return;
        moved.Position = Vector3.Clamp(Node.Position, least, most) with { Z = Node.Position.Z };
        if (!isDragDelete) DispatchMethod.dispatchEvent(SpeedController.ChangeSpeed);
    }

    protected override void OnDropped()
    {
        IsHeld = false;
        if (!target.Alive()) return;
        if (isDragDelete && Level.editCount > 0) TakeTargetAway();
        else Node.Position = isDragDelete ? ClampPosition1 with { Z = 0 } : target.Position;
    }

    /// <summary>Uses up one of the level's removals, and this token with it.</summary>
    public void TakeTargetAway()
    {
        Level.editCount--;
        BattleUIView.deleteCount++;
        BattleUIView.hasDeleteObject = true;
        RoleManager.Request(StudyCommand.CS_LevelEditInfo, -1, Level.levelId);
        Node.Destroy();
        if (target?.Get<FoeControl>() is { } foe) foe.delayEnemyDeath(DeathDelay);
        else target?.Shown = false;
    }
}
