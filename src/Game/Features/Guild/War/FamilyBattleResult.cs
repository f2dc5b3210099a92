namespace Lantern.Game.Features.Guild;

/// <summary>The settlement of a fight; its button leads back to the guild.</summary>
public class FamilyBattleResult : UIBaseView
{
    private const int ResultText = 610184;

    [Bound] public List<FamilyBattleResultItem> m_myTeanGrid = [], m_enemyTeanGrid = [];
    [Bound] public Label m_myGuildName = null!, m_enemyGuildName = null!;
    [Bound] public Picture m_myFlag = null!, m_enemyFlag = null!;

    /// <summary>How the fight was won, on the winner's side.</summary>
    [Bound] public Label m_myMeans = null!, m_enemyMeans = null!;
    [Bound] public Label m_sgin = null!, m_GuildWinTimerDes = null!, m_TeanWinTimerDes = null!;

    public FamilyBattleResult() => m_UIBaseType = UIBaseType.GuildView;

    [Op]
    public void OnContinue()
    {
        CloseView();
        if (GameData.CurrentScene != FightType.Guild) return;
        GuildScreens.Raise(BattleUiEvents.ENTER_MAIN_SCENE);
    }

    protected override void OnInit()
    {
        var info = FamilyVo.Instance.GetFamilyBattleResultInfo();
        ShowTeam(m_myTeanGrid, info.LeftTean);
        ShowTeam(m_enemyTeanGrid, info.RightTean);
        (m_myGuildName.Text, m_enemyGuildName.Text) = (info.RightGuildName, info.LeftGuildName);
        (m_myFlag.Name, m_enemyFlag.Name) = (info.LeftFlag, info.RightFlag);
        (m_myMeans.Text, m_enemyMeans.Text) = (info.RightMeans, info.LeftMeans);
        m_sgin.Text = this.GetText(ResultText, (int)info.Sgin - 1);
        (m_GuildWinTimerDes.Text, m_TeanWinTimerDes.Text) = (info.GuildWinTimerDes, info.TeanWinTimerDes);
        Count(info.Sgin);
    }

    private static void ShowTeam(List<FamilyBattleResultItem> cards, List<FamilyBattleResultItemInfo> team)
    {
        foreach (var (card, member) in cards.Zip(team)) card.SetInit(member);
    }

    private static void Count(FamilyBattleResultInfo.BattleResultType result)
    {
        var analytics = DataEyeInfo.Current;
        var (outcome, ofUnit) = result switch
        {
            FamilyBattleResultInfo.BattleResultType.win => (TriggerType.工会战胜利次数, TriggerFormIdType.此角色工会战斗胜利次数),
            FamilyBattleResultInfo.BattleResultType.pingju => (TriggerType.工会战平局次数, TriggerFormIdType.此角色工会战斗平局次数),
            _ => (TriggerType.工会战失败次数, TriggerFormIdType.此角色工会战斗失败次数),
        };
        analytics.TriggerTimes(TriggerType.工会战结算次数);
        analytics.TriggerTimesFromMyTeam(TriggerFormIdType.此角色进入工会战斗次数);
        analytics.OutCurrent();
        analytics.TriggerTimes(outcome);
        analytics.TriggerTimesFromMyTeam(ofUnit);
    }
}
