/*
 * Shows the ranks that RankingVo holds for the trial level passed in as _data. Refresh runs once
 * when the panel opens and again on CC_REFRESH_RANK_PANEL, while the pool's callback sends
 * CS_ReqRank for a further page.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>The score board of a floor. It is opened with the floor, and at the end of a page it asks for the next.</summary>
public class TrialRankPanel : UIBaseView
{
    private const int PageLength = 16, LastPage = 4;

    [Bound] public LoopPool m_RankView = null!;
    [Bound] public TrialRankItem myTrialItem = null!;
    [Bound] public Node m_RankTip = null!;

    public int index = 1;

    [Op] public void OnRules() => TrialManager.ShowRules();

    public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.TrialRankPanel);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TrialRankPanel;

    protected override void OnInit()
    {
        Listen(CompetitionEvents.CC_REFRESH_RANK_PANEL, Refresh);
        m_RankView.m_function = () =>
        {
            // Only a list that is exactly full can have more: 16 rows at index 1 ask for page 2,
            // 20 rows at index 2 ask for nothing. Raising index with the request also stops
            // repeats, as 16 rows no longer match 2 * 16 until the new page is in.
            if (index < LastPage
                && m_RankView.m_InfoList.Count == index * PageLength) DispatchMethod.dispatchEvent(CompetitionEvents.CS_ReqRank, ++index);
        };
        Refresh(null);
    }

    private void Refresh(object? _)
    {
        if (_data is not TrialLevelInfo trialInfo
            || RankingVo.Instance.GetTrialRankForLevelID(trialInfo.levelID) is not { } rankInfos) return;
        m_RankTip.Shown = rankInfos.Count == 0;
        m_RankView.SetList(rankInfos);
        m_RankView.ReSet();
        if (RankingVo.Instance.GetMyTrialInfo(trialInfo.levelID) is not { } own) return;
        myTrialItem.Node.Shown = true;
        myTrialItem.SetInit(own);
    }
}
