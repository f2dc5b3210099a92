namespace Lantern.Game.Battle.Stage;

/// <summary>Makes a scroll view of the world follow the list of the interface that the player drags.</summary>
public class Drag3D : Component
{
    /// <summary>Views that cover the map clear this while they are shown.</summary>
    [Lasts(One.Login)] public static bool open = true;

    /// <summary>The dragged list, and its place at the last alignment.</summary>
    public Scroller? uiParentScrollView;
    public Vector3? parentPos;
    public Scroller? uiScrollView;

    protected override void OnFirst() => init();

    protected override void OnFrame()
    {
        if (!uiParentScrollView.Alive()) return;
        uiParentScrollView.Enabled = open;
        if (parentPos is { } aligned && aligned != uiParentScrollView.Node.Position) _onDrag();
    }

    public void init()
    {
        Pointer.DragStarted.Add(onDrag);
        Pointer.Dragged.Add(onDrag);
        uiScrollView = Node.Get<Scroller>();
    }

    public void onDrag(Node dragged)
    {
        if (!open) return;
        if (!uiParentScrollView.Alive()) uiParentScrollView = dragged.Above<Scroller>();
        _onDrag();
    }

    /// <summary>Moves the own scroll view to where the dragged one is seen.</summary>
    public void _onDrag()
    {
        if (!open || !uiParentScrollView.Alive() || uiScrollView == null) return;
        var (stage, app) = (ScreenElements.getInstance, AppConfig.Instance);
        if ((stage?.mCamera2d ?? app.camera2D, stage?.mCameraMove ?? app.camera3D) is not ({ } menuCamera, { } worldCamera)) return;
        parentPos = uiParentScrollView.Node.Position;
        var target = ScreenPlaces._get2dTo3D(uiParentScrollView.Node.WorldPosition, Node.Parent, menuCamera, worldCamera);
        if (Node.Position == target) return;
        Node.Position = target;
        onScrollBar();
    }

    /// <summary>Moves the life bars to their actors.</summary>
    public static void onScrollBar()
    {
        var actors = RoleProbe.Instance.mTeam1 is { Count: > 0 } army ? army : SceneManager.curScene?.getEntitys<Entity, Entity, Entity>();
        actors?.ForEach(role => role.updateBloodPos());
    }
}
