namespace Lantern.Game.Features.Competition;

/// <summary>One row of a floor's board.</summary>
public class TrialRankItem : PoolItemBase
{
    [Bound] public Picture medal = null!, head = null!;
    [Bound] public Label rank = null!, playerName = null!, score = null!;

    public RankInfo curRank = new();

    public override void SetInit(object obj)
    {
        curRank = (RankInfo)obj;
        RankBase.ShowPlace(medal, rank, ColumnText.IntOrZero(curRank.trialRank));
        Contenders.ShowName(playerName, curRank.userName, curRank.userID);
        (head.Name, score.Text) =
            (Contenders.Portrait(ColumnText.IntOrZero(curRank.userIcon) - 1), this.GetText(SweepPanel.BandText, 0, curRank.score));
    }

    [Op] public void OnLineUp() => DispatchMethod.dispatchEvent(CompetitionEvents.CS_ReqRankDetailedInfo, curRank.userID);
}
