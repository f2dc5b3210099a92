namespace Lantern.Game.Features.Competition;

/// <summary>Shows both players and their armies while the stage loads. The fight starts when this page closes.</summary>
public class ArenaReadyPanel : UIBaseView
{
    public const string Template = "ArenaReadyView@01";

    private const float loadTime = 3;
    private const int CaptionText = 10001;

    [Bound] public Label m_fightNameTf1 = null!, m_fightNameTf2 = null!, m_LabelLoadingTips = null!;
    [Bound] public Label m_myNameTf = null!, m_enemyNameTf = null!;
    [Bound] public FightNumber m_myFightInfo = null!, m_enemyFightInfo = null!;
    [Bound] public Picture m_progressFg = null!;
    [Bound] public Grid m_myTeamGrid = null!, m_enemyTeamGrid = null!;

    /// <summary>Where the two leaders' puppets stand.</summary>
    [Bound] public Node myFigure = null!, enemyFigure = null!;

    public float markTime;
    public bool isPvpLoadOver;

    public override bool CoversLoading => true;

    protected virtual string EntryEvent => WorldEvents.UPDATE_READYVIEW;
    protected virtual string QueueEvent => GuildEvents.BattleUIPVPUpdateQueue;

    /// <summary>The number under each player's name.</summary>
    protected virtual (string Caption, string Property) Figure => (this.GetText(CaptionText, 5), "PLAYER_ARENA_POINT");

    protected virtual void Finish() => DispatchMethod.dispatchEvent(CompetitionEvents.ARENAREADY_MODEL_REMOVE);

    // The units arrive right after the map, so the screen listens before its first frame.
    protected override void OnAwake()
    {
        Stage.Current.KeepPicture();                    // the map changes at once, but this page is complete a little later
        m_UIBaseType = UIBaseType.ArenaView;
        Listen(EntryEvent, Place);
        Listen(StageEvents.BATTLEUI_LOAD_OVER, OnBattleLoaded);
        m_fightNameTf1.Text = m_fightNameTf2.Text = Figure.Caption;
        m_LabelLoadingTips.Text = LoadingView.AnyTip(LoadingView.TipsBeforeFights) ?? "";
    }

    protected override void OnFrame()
    {
        markTime += Now.GameStep;
        m_progressFg.Amount = Math.Min(markTime / loadTime, 1);
        if (markTime < loadTime || !isPvpLoadOver) return;
        isPvpLoadOver = false;
        Finish();
    }

    protected override void RemoveEvent()
    {
        DispatchMethod.dispatchEvent(QueueEvent);
    }

    protected override void OnGone()
    {
        base.OnGone();
        DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);
        DispatchMethod.dispatchEvent(CompetitionEvents.UI_ARENAREADY_MODEL_REMOVE_END);
        DispatchMethod.dispatchEvent(CompetitionEvents.KeyInput);
    }

    private void OnBattleLoaded(object? _) => isPvpLoadOver = true;

    private void Place(object? payload)
    {
        if (payload is not Entity { isMyRole: false } entity) return;
        var isLeft = entity.getTowards() == 0;
        if (entity is PlayerEntity)
        {
            (isLeft ? m_myNameTf : m_enemyNameTf).Text = BattleUIPVP.NameOf(entity);
            (isLeft ? m_myFightInfo : m_enemyFightInfo).ResetData(entity.GetAttrValue(Figure.Property));
            var figure = isLeft ? myFigure : enemyFigure;
            Content.Make(CommonTool.getRoleResID(entity.getModelId()), figure)?.LayerAll(figure.Layer);
            return;
        }
        var row = isLeft ? m_myTeamGrid : m_enemyTeamGrid;
        var card = ChatHeroItem.Make(ChatHeroItem.Card, row, entity);

        // Both fronts face the middle.
        if (isLeft) card.Node.Place = 0;
        row.LayOut();
    }
}
