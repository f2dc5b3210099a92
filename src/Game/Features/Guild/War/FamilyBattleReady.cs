namespace Lantern.Game.Features.Guild;

/// <summary>Stays for three seconds and until the stage has loaded. Its going starts the fight.</summary>
public class FamilyBattleReady : GuildTeamsView
{
    public const string Template = "FamilyBattleReady@01";

    private const float loadTime = 3;

    [Bound] public Label m_Tips = null!;
    [Bound] public Picture m_progressFg = null!;

    private float markTime;
    private bool isPvpLoadOver;

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.GuildView;
        m_Tips.Text = ArenaSearchPanel.AnyTip;
        Listen(StageEvents.BATTLEUI_LOAD_OVER, _ => isPvpLoadOver = true);
        if (FamilyVo.Instance.Match is var (own, enemy)) ShowTeams(own, enemy);
    }

    protected override void OnFrame()
    {
        markTime += Now.GameStep;
        m_progressFg.Amount = Math.Min(markTime / loadTime, 1);
        if (GameData.mainScene || (markTime >= loadTime && isPvpLoadOver)) Node.Destroy();
    }

    protected override void OnGone()
    {
        base.OnGone();
        foreach (var name in new[] { GuildEvents.BattleUIPVPUpdateQueue, StoryEvents.SHOW_CONTRROL_BTN,
            CompetitionEvents.UI_ARENAREADY_MODEL_REMOVE_END, CompetitionEvents.KeyInput })
            GuildScreens.Raise(name);
    }
}
