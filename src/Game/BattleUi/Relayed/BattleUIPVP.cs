namespace Lantern.Game.BattleUi;

/// <summary>The two armies of an arena fight or a guild war, and the score above the stage.</summary>
public class BattleUIPVP : BattleUITeams
{
    public const string UpdateQueue = GuildEvents.BattleUIPVPUpdateQueue;
    public const string PVPLiftScrollView = "PVP_UPTATE_LIFTSCROLLVIEW", PVPRightScrollView = "PVP_UPTATE_RIGHTSCROLLVIEW";

    private const float IconWidth = 84, FrameMargin = 80, SlideSeconds = 1;

    [Bound] public Grid m_LeftQueueInfo = null!, m_RightQueueInfo = null!;
    [Bound] public Picture m_Left = null!, m_Right = null!;
    [Bound] public Label knockOuts = null!;

    /// <summary>The plate of each side, which its button hides and shows.</summary>
    [Bound] public FoldingStrip myTower = null!, enemyTower = null!;

    /// <summary>The life of the left and the right tower, in a fight that has towers.</summary>
    [Bound] public Slider m_myTowerBlood = null!, m_enemyTowerBlood = null!;

    private int _ownScore, _enemyScore;

    protected override string UpdateEvent => UpdateQueue;

    /// <summary>The name of a side's leader.</summary>
    public static string NameOf(Entity leader) => ArenaModelVo.Instance.RivalName(leader.GetAttrValueFromString(PropIDType.ROLE_NAME));

    [Op] public void LiftOnClickButton() => Slide(myTower);

    [Op] public void RightOnClickButton() => Slide(enemyTower);

    protected override void OnInit()
    {
        base.OnInit();
        if (ScreenElements.getInstance is not { } stage) return;
        (stage.mMyTowerBlood, stage.mEnenmyBlood) = (m_myTowerBlood.Node, m_enemyTowerBlood.Node);
        DispatchMethod.dispatchEvent(BattleUiEvents.SET_TOWER_BLOOD);
    }

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Listen(PVPLiftScrollView, OnLeftAway);
        Listen(PVPRightScrollView, OnRightAway);
        Listen(StageEvents.SCREEN_ROLE_DIE, CountKnockOut);
    }

    protected override void RemoveEvent()
    {
        if (GameData.pianoController is not { } drums) return;
        drums.reset();
        drums.resumeInputController();
        drums.resetComboCount(forced: true, hideLianji: true, playFailSound: false, abortLianji: false);
    }

    protected override void ShowTeams(List<Role> own, List<Role> enemy)
    {
        CreateQueue(m_LeftQueueInfo, own);
        CreateQueue(m_RightQueueInfo, enemy);
        (m_Left.Width, m_Right.Width) = (FrameWidth(own), FrameWidth(enemy));
        (m_Left.Node.Shown, m_Right.Node.Shown) = (own.Count > 0, enemy.Count > 0);

        static float FrameWidth(List<Role> team) => team.Count * IconWidth + FrameMargin;
    }

    private static void Slide(FoldingStrip side)
    {
        side.Fold(away: !side.IsAway);
        side.Lock(SlideSeconds);
    }

    private void OnLeftAway(object? _) => myTower.Fold(away: true);

    private void OnRightAway(object? _) => enemyTower.Fold(away: true);

    private void CountKnockOut(object? fallen)
    {
        if (fallen is not RoleVo { isTower: false } unit) return;
        if (unit.team == RoleProbe.Instance.team1Code) _enemyScore++;
        else _ownScore++;
        knockOuts.Text = $"{_ownScore} : {_enemyScore}";
    }
}
