/*
 * Fills the cards of both teams while the stage loads, and holds the fight back until it closes.
 * OnAwake subscribes to two stage events: one marks the loading as done, the other brings a player
 * entity, which OnCreateItem puts on its side and seat. OnFrame counts the time and destroys the
 * page, and OnGone then raises the events that let the fight go on.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>
/// Shows both teams, and who fights now, for three seconds and until the stage has loaded. The fight starts when this page closes.
/// </summary>
public class FamilyBattleReady : UIBaseView
{
    public const string Template = "FamilyBattleReady@01";

    private const float loadTime = 3;

    /// <summary>Both teams, the captains first.</summary>
    [Bound] public List<FamilyBattleResultItem> m_LiftTeam = [], m_RightTeam = [];
    [Bound] public Label m_LiftGuildName = null!, m_RightGuildName = null!, m_Tips = null!;
    [Bound] public Picture m_LiftFalg = null!, m_RightFalg = null!, m_progressFg = null!;

    private float markTime;
    private bool isPvpLoadOver;

    public override bool CoversLoading => true;

    protected override void OnAwake()
    {
        Stage.Current.KeepPicture();                    // the map changes at once, but this page is complete a little later
        m_UIBaseType = UIBaseType.GuildView;
        m_Tips.Text = LoadingView.AnyTip(LoadingView.TipsBeforeFights) ?? "";
        Listen(StageEvents.BATTLEUI_LOAD_OVER, _ => isPvpLoadOver = true);
        Listen(StageEvents.FamilyBattleReadyUI_UPDATE, OnCreateItem);
    }

    protected override void OnFrame()
    {
        markTime += Now.GameStep;
        // The bar follows the clock and not the loading, so it stays full at 1 if the stage takes
        // longer than three seconds.
        m_progressFg.Amount = Math.Min(markTime / loadTime, 1);
        // Both conditions must hold: a stage loaded after 1 second closes the page at 3, one
        // loaded after 5 closes it at 5. In the main scene the page goes at once, whatever the
        // clock says.
        if (GameData.mainScene || (markTime >= loadTime && isPvpLoadOver)) Node.Destroy();
    }

    protected override void OnGone()
    {
        base.OnGone();
        foreach (var name in new[] { GuildEvents.BattleUIPVPUpdateQueue, StoryEvents.SHOW_CONTRROL_BTN,
            CompetitionEvents.UI_ARENAREADY_MODEL_REMOVE_END, CompetitionEvents.KeyInput })
            GuildScreens.Raise(name);
    }

    private void OnCreateItem(object? payload)
    {
        if (payload is not PlayerEntity { _isMyRole: false } leader) return;
        // Without a position above 0 there is no seat to fill, and the index below would run past
        // the captain-first order.
        if (leader.GetAttrValue(PropIDType.PLAYER_GROUPBATTLE_POS) is not (> 0 and var position)) return;
        var isRight = leader.GetAttrValue("ROLE_DIR") != 0;
        var (team, name, flag) = isRight ? (m_RightTeam, m_RightGuildName, m_RightFalg) : (m_LiftTeam, m_LiftGuildName, m_LiftFalg);
        name.Text = DisplayLanguage.NameOf(leader.GetAttrValueFromString(PropIDType.PLAYER_GUILDNAME));
        flag.Name = $"{leader.GetAttrValue(PropIDType.PLAYER_GUILDICONID)}";
        var info = new FamilyBattleResultItemInfo(Contenders.Name(leader.GetAttrValueFromString(PropIDType.ROLE_NAME)),
            leader.GetAttrValue(PropIDType.ROLE_FIGHT), leader.GetAttrValue(PropIDType.PLAYER_PICTUREID), position,
            isRight ? "frame_red" : "frame_blue");
        // Position 3, the captain, goes to index 0, and position 1 to index 2.
        team[GuildWarListInfo.CaptainsPosition - position].SetInit(info, leader.GetAttrValue(PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING) == 1);
    }
}
