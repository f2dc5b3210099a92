namespace Lantern.Game.BattleUi;

/// <summary>The vote of a guild war's team on giving up, with half a minute to answer.</summary>
public class BattleSurrender : UIBasePanel
{
    public const string UI_Update = BattleUiEvents.BattleSurrenderUI_Update, Hide = BattleUiEvents.BattleSurrenderHide;
    public const string ArgreeSurrender = BattleUiEvents.BattleSurrenderArgreeSurrender;

    private const string NoVote = "SurrenderRedGray";
    private const float VoteSeconds = 30;
    private const int QuestionText = 610147, QuestionLines = 3, GivenUpText = 610156, FightOnText = 610157, ErrorTexts = 550000;

    [Bound] public Node window = null!, m_button = null!;
    [Bound] public Label m_headle = null!, m_state = null!;
    [Bound] public List<Picture> m_list = [];
    [Bound] public Slider m_progress = null!;

    public float markTime;

    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (UI_Update, Show), (Hide, OnHide), (ArgreeSurrender, OnAgree), (BattleUiEvents.SC_DoneReward, OnHide),
        (BattleUiEvents.CS_Request_GuildWar_Surrender, SendVote),
        (BattleUiEvents.SC_Response_GuildWar_Surrender, OnSC_Response_GuildWar_Surrender),
    ];

    /// <summary>Asks the player whether to start a vote.</summary>
    public static void Propose() => Tips.CreateTipsBox(() => Vote(true),
        string.Join('\n', Enumerable.Range(QuestionText, QuestionLines).Select(line => ExtensionManager.GetText(null, line))));

    [Op] public void BtnAgree() => Vote(true);

    [Op] public void BtnRefuse() => Vote(false);

    protected override void RegistEvent()
    {
        foreach (var (name, handler) in Handlers) Listen(name, handler);
    }

    protected override void OnFrame()
    {
        if (!window.Shown) return;
        markTime += Now.GameStep;
        m_progress.Value = markTime / VoteSeconds;
    }

    private static void Vote(bool yes) => DispatchMethod.dispatchEvent(BattleUiEvents.CS_Request_GuildWar_Surrender, yes ? 1 : 0);

    private void SendVote(object? vote) => RoleManager.Request(BattleUiEvents.CS_Request_GuildWar_Surrender, Convert.ToInt32(vote));

    private void OnSC_Response_GuildWar_Surrender(object? payload)
    {
        if (payload is not (List<object> and [var code, ..] reply)) return;
        if (CommonTool.ToInt32(code) is not 0 and var error)
        {
            Tips.CreateTipsText(this.GetText(ErrorTexts + error));
            return;
        }
        if (Surrender.Resolve($"{reply.ElementAtOrDefault(2)}") is not { } vote) return;
        DispatchMethod.dispatchEvent(UI_Update, vote);
        if (!vote.isAllState) return;
        DispatchMethod.dispatchEvent(Hide);
        Tips.CreateTipsText(this.GetText(vote.isAllAgree ? GivenUpText : FightOnText));
    }

    private void Show(object? payload)
    {
        if (payload is not Surrender vote) return;
        (window.Shown, m_headle.Text, m_state.Text, m_button.Shown) = (true, vote.m_headle, vote.m_state, vote.isState);
        if (vote.isAllState) markTime = 0;
        foreach (var (seat, mark) in m_list.Index()) mark.Name = vote.m_ItemNameList.ElementAtOrDefault(seat) ?? NoVote;
        m_list[0].Node.Parent?.Get<Grid>()?.LayOut();
    }

    // A vote that ran out never reports that all have voted; the next one must not start with a full bar.
    private void OnHide(object? _) => (window.Shown, markTime) = (false, 0);

    private void OnAgree(object? _) => BtnAgree();
}
