namespace Lantern.Game.Battle.Units;

/// <summary>Starts a task of the level when the army comes near, and fences the army in until that task is done.</summary>
public partial class AirWallFactory : Component
{
    private const float BackWallDistance = 180;

    [Lasts(One.Fight)] private static int sId;

    /// <summary>The task that it starts and waits for.</summary>
    public int m_taskId = 100;

    public bool isLockScreen = true, isShowUI = true;

    /// <summary>How its walls look: "air-wall", "curtain" or "sand-wall".</summary>
    public string look = "air-wall";

    /// <summary>The task's bubbles come as their speakers come into sight, or <see cref="sizeInSight"/> before.</summary>
    public bool isInSight;

    public float sizeInSight, airWallWidth;

    /// <summary>Its place among the units; zero for where its node stands.</summary>
    public Vector3 m_position;

    /// <summary>The weather that it brings, in place of these kinds; with no kinds it brings none.</summary>
    public List<int> ConditionId = [];

    public string WeatherPrefabName = "rainLevel@01";

    /// <summary>When this names a wave, that wave starts the task, not the approach of the army.</summary>
    public DependArgument campDependArgument = new();

    /// <summary>If this is its own node, it blocks from the start, until the army has come to rest before it.</summary>
    public Node? preAirWallFactory;

    public bool m_haveBeenTrigger;

    private readonly int id = ++sId;
    private TaskDBNode? m_curTaskNode;
    private AirWallObj? m_frontWall, m_backWall;

    private BubbleControl Bubbles => BubbleControl.getInstance(id);

    public bool isBlockAirFactory() => preAirWallFactory == Node && !m_haveBeenTrigger && m_frontWall.Alive();

    /// <summary>Moves it, and the wall with which it blocks.</summary>
    public void setPosition(Vector3 place)
    {
        Node.Position = place;
        if (isBlockAirFactory()) m_frontWall!.Node.Position = place;
    }

    public void ShowTaskStartBubble()
    {
        if (m_curTaskNode?.q_taskStartBubbles is { Count: > 0 } lines) Bubbles.ShowTaskBubbles(lines, isInSight);
    }

    public void ShowTaskEndBubble()
    {
        if (m_curTaskNode?.q_taskEndBubbles is { Count: > 0 } lines) Bubbles.ShowTaskBubbles(lines, false);
    }

    public void changeWeatherByDazhao() => ChangeWeather.changeWeatherByDazhao(ConditionId, WeatherPrefabName, 0, isAirWalk: true);

    public void TouchAirWallFactory(Role leader)
    {
        PVEObjectsManager.Instance.AddLevelTask(m_curTaskNode);
        ShowTaskStartBubble();
        if (isLockScreen && Node.Parent is { } space)
        {
            var behind = Node.Position with { X = space.FromWorld(leader.Node.WorldPosition).X - BackWallDistance };
            m_frontWall = AirWallObj.CreateAirWall(Node, Node.Position, AirWallType.FrontWall, look);
            m_backWall = AirWallObj.CreateAirWall(Node, behind, AirWallType.BackWall, look);
        }
        if (isShowUI) DispatchMethod.dispatchEvent(PVEObjectsManager.SHOW_LEVEL_TASK_UI, m_curTaskNode);
    }

    public void FinishTask(object? finished)
    {
        if (finished is not TaskDBNode task || task.id != m_taskId) return;
        ShowTaskEndBubble();
        TakeDownWalls();
        Node.Destroy();
    }

    protected override void OnFirst()
    {
        m_curTaskNode = ConfigManager.Instance.GetTaskDBNode(m_taskId);
        DispatchMethod.registerEvent(PVEObjectsManager.LEVEL_TASK_OVER, FinishTask);
        if (m_position != Vector3.Zero && ScreenElements.getInstance?.mRoleSpace is { } units)
            Node.WorldPosition = units.ToWorld(m_position);
        if (preAirWallFactory == Node) m_frontWall = AirWallObj.CreateAirWall(Node, Node.Position, AirWallType.FrontWall, look);
    }

    protected override void OnFrame()
    {
        if (FightManager.Current is not { isFighting: true } || RoleProbe.Instance.ccLeader is not { } leader
            || ScreenElements.getInstance is not { mRoleSpace: { } units } stage) return;
        if (!m_haveBeenTrigger && IsSetOff(leader, units.FromWorld(Node.WorldPosition).X, stage))
        {
            TakeDownWalls();
            m_haveBeenTrigger = true;
            TouchAirWallFactory(leader);
            changeWeatherByDazhao();
        }
        if (m_haveBeenTrigger && guideID > 0) OfferGuide(isPassed: leader.X >= units.FromWorld(Node.WorldPosition).X);
        if (m_haveBeenTrigger && isInSight) ShowBubblesUpTo(leader.X + stage.getNowScreenWidthINRoleSpace / 2 + sizeInSight);
    }

    private bool IsSetOff(Role leader, float place, ScreenElements stage)
    {
        if (isBlockAirFactory() && leader.mRoleState.IsAtRest()
            && AirWallObj.RoomAhead(m_frontWall!.Node) <= airWallWidth / 2 + 1) return true;
        if (campDependArgument.dependWave != 0) return PVEObjectsManager.Instance.CkeckCampDependArgument(campDependArgument);
        // Nobody is told that the road is barred before the wall or a foe can be seen. No foe falls before its task counts.
        return preAirWallFactory == null && place - airWallWidth / 2 <= leader.X + stage.getNowScreenWidthINRoleSpace
            && (place <= stage.getNowScreen2SceneINRoleSpace.X
                || RoleProbe.Instance.mTeam2.Exists(static foe => foe.Unit() is { IsInPlay: true }));
    }

    private void ShowBubblesUpTo(float x)
    {
        var waiting = Bubbles.getTaskBubbleNodes();
        for (var place = waiting.Count - 1; place >= 0; place--)
        {
            var row = waiting[place];
            if (Bubbles.getPlaySingleBubble(row.TeamType, row.TargetId, true) is not { } speaker || speaker.X > x) continue;
            Bubbles.ShowRoleBubble(speaker, row.id);
            Bubbles.removeTaskBubbleNodeByIndex(place);
        }
    }

    private void TakeDownWalls()
    {
        if (m_frontWall.Alive()) m_frontWall.Dispose();
        if (m_backWall.Alive()) m_backWall.Dispose();
        m_frontWall = m_backWall = null;
    }
}
