namespace Lantern.Game.BattleUi;

/// <summary>In a guild war the team's players take turns: this shows the drums, or says that a team-mate has them.</summary>
public class BattleKeyInput : UIBasePanel
{
    /// <summary>Its payload: true if the player waits from now on, false if he drums.</summary>
    public const string playTween = "FamilyFlagItem@01DESTROY";

    /// <summary>Brings the waiting notice in when it plays forward.</summary>
    [Bound] public Tween m_Watting = null!;

    /// <summary>The team's chat, for those who look on.</summary>
    [Bound] public Node talk = null!;

    public bool isFightingstate = true;

    private bool _hasHandedOver;

    // In a robots' turn this client lets the robot of the own side drum by itself.
    private const int OwnTurn = 1, RobotsTurn = 2;

    private static int Turn => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING);

    private static bool isGuildBattle => GameData.CurrentScene == FightType.Guild;

    /// <summary>Somebody else has the drums, so nothing here asks for a command.</summary>
    public static bool LooksOn => isGuildBattle && Turn != OwnTurn;

    private (string Name, MethodDelgate Handler)[] Handlers =>
        [(CompetitionEvents.KeyInput, OnFightBegun), (playTween, OnPlayTween), (BattleUiEvents.SC_DoneReward, OnFightOver)];

    protected override void RegistEvent()
    {
        foreach (var (name, handler) in Handlers) Listen(name, handler);
    }

    protected override void OnFrame()
    {
        if (isGuildBattle && Turn == RobotsTurn && !_hasHandedOver && Beat.IsPlaying)
        {
            _hasHandedOver = true;
            DispatchMethod.dispatchEvent(BattleUiEvents.Start_AutoFight);
        }
        var isFighting = Turn == OwnTurn;
        if (!isGuildBattle || isFighting == isFightingstate) return;
        isFightingstate = isFighting;
        ShowTurn(isFighting);
    }

    private void OnFightBegun(object? _)
    {
        Node.Shown = true;
        ShowTurn(isFightingstate);
    }

    private void OnPlayTween(object? wasFighting)
    {
        if (wasFighting is bool waits) ShowTurn(!waits);
    }

    private void OnFightOver(object? _) => Node.Shown = false;

    private void ShowTurn(bool isOwn)
    {
        talk.Shown = !isOwn;
        if (Node.Above<BattleUIView>() is { } hud)
        {
            foreach (var gauge in hud.Node.Below<UltimateGauge>(hidden: true)) gauge.Node.Shown = isOwn;
            if (!isOwn) hud.Node.Below<UI_BattleReliveProc>(hidden: true).ForEach(wait => wait.Close(null));
        }
        if (isOwn) m_Watting.Back();
        else m_Watting.Forward();
        DispatchMethod.dispatchEvent(isOwn ? StoryEvents.SHOW_CONTRROL_BTN : StoryEvents.HIDE_CONTRROL_BTN);
    }
}
