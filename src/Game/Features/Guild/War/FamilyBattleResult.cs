namespace Lantern.Game.Features.Guild;

/// <summary>The settlement of a fight; its button leads back to the guild.</summary>
public class FamilyBattleResult : GuildTeamsView
{
    private const int ResultText = 610184, MeansText = 610185, GuildWinsText = 610124, OwnWinsText = 610125, RewardText = 610126;

    [Bound] public Label m_sgin = null!, m_means = null!, m_GuildWinTimerDes = null!, m_TeanWinTimerDes = null!;

    public FamilyBattleResult() => m_UIBaseType = UIBaseType.GuildView;

    [Op]
    public void OnContinue()
    {
        CloseView();
        if (GameData.CurrentScene != FightType.Guild) return;
        (GameData.mGoToMain, BattleResultVo.Instance.returnModule) = (true, ModuleType.FamilyModule);
        GuildScreens.Raise(BattleUiEvents.ENTER_MAIN_SCENE);
    }

    protected override void OnInit()
    {
        var info = (FamilyBattleResultInfo)_data!;
        var gained = info.Result == GuildWarResult.win ? 1 : 0;
        ShowTeams(info.Own, info.Enemy);
        (m_sgin.Text, m_means.Text) =
            (this.GetText(ResultText, (int)info.Result - 1), gained == 1 ? this.GetText(MeansText, info.m_OverTime) : "");
        m_GuildWinTimerDes.Text =
            $"{this.GetText(GuildWinsText)}  {info.GuildWinTimer - gained} [00FF00]+ {gained}[-] → {info.GuildWinTimer}";
        m_TeanWinTimerDes.Text = NextMilestone(info.TeanWinTimer);
        Count(info.Result);
    }

    private static void Count(GuildWarResult result)
    {
        var analytics = PersonalShowVo.Instance.m_DataEyeInfo;
        var (outcome, ofUnit) = result switch
        {
            GuildWarResult.win => (TriggerType.工会战胜利次数, TriggerFormIdType.此角色工会战斗胜利次数),
            GuildWarResult.pingju => (TriggerType.工会战平局次数, TriggerFormIdType.此角色工会战斗平局次数),
            _ => (TriggerType.工会战失败次数, TriggerFormIdType.此角色工会战斗失败次数),
        };
        analytics.TriggerTimes(TriggerType.工会战结算次数);
        analytics.TriggerTimesFromMyTeam(TriggerFormIdType.此角色进入工会战斗次数);
        analytics.OutCurrent();
        analytics.TriggerTimes(outcome);
        analytics.TriggerTimesFromMyTeam(ofUnit);
    }

    private string NextMilestone(int wins)
    {
        var task = ConfigManager.Instance.GetAllTaskDBNode4().Values.Where(row => row.q_time >= wins).MinBy(row => row.q_time);
        if (task == null) return "";
        var reward = task.q_rewards_goods.Split('_').Select(ColumnText.IntOrZero).ToList();
        return $"{this.GetText(OwnWinsText)}  {wins} / {task.q_time}    "
            + $"{this.GetText(RewardText)}{GuildScreens.Name(reward[0], reward[1])}";
    }
}
