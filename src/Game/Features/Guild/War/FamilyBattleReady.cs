namespace Lantern.Game.Features.Guild;

/// <summary>
/// Shows who has come, and whose turn it is, for three seconds and until the stage has loaded. Its going starts the fight.
/// </summary>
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
        base.OnAwake();
        m_UIBaseType = UIBaseType.GuildView;
        m_Tips.Text = LoadingView.AnyTip(LoadingView.TipsBeforeFights) ?? "";
        Listen(StageEvents.BATTLEUI_LOAD_OVER, _ => isPvpLoadOver = true);
        Listen(StageEvents.FamilyBattleReadyUI_UPDATE, OnCreateItem);
    }

    private void OnCreateItem(object? payload)
    {
        if (payload is not PlayerEntity { _isMyRole: false } leader || leader.GetAttrValue(PropIDType.PLAYER_GROUPBATTLE_POS) is not (> 0 and var seat)) return;
        var side = leader.GetAttrValue("ROLE_DIR") == 0 ? 0 : 1;
        (m_guildNames[side].Text, m_flags[side].Name) =
            (DisplayLanguage.NameOf(leader.GetAttrValueFromString(PropIDType.PLAYER_GUILDNAME)), $"{leader.GetAttrValue(PropIDType.PLAYER_GUILDICONID)}");
        m_cards[(side + 1) * GuildWarListInfo.CaptainsPosition - seat].SetInit(leader, seat);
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
