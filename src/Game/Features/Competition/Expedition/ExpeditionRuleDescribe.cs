namespace Lantern.Game.Features.Competition;

/// <summary>The rules of the ladder, with the player's places and the pay of the present one.</summary>
public class ExpeditionRuleDescribe : UIBaseView
{
    private const int OnePlaceText = 700009, PlacesText = 700010, CurrentText = 700011, BestText = 700012, PayText = 700013;

    [Bound] public Label current = null!, best = null!, band = null!, demond = null!, gold = null!, rankgold = null!;

    public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EconomyView;

    protected override void OnInit()
    {
        Listen(CompetitionEvents.ExpeditionRuleDescribeUI_Uptade, Refresh);
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_Requset_RuleDescribe);
    }

    private void Refresh(object? _)
    {
        var info = ExpeditionVo.Instance.m_RuleDescribeInfo;
        var tier = ExpeditionVo.ScanExpeditionRewardDBNodeByRanking(info.CurrentRanking);
        var places = this.GetText(tier.hightrank == tier.lowrank ? OnePlaceText : PlacesText, 0, tier.hightrank, tier.lowrank);
        current.Text = this.GetText(CurrentText, 0, ExpeditionVo.PlaceText(info.CurrentRanking));
        best.Text = this.GetText(BestText, 0, ExpeditionVo.PlaceText(info.MaxRanking));
        band.Text = this.GetText(PayText + (info.MaxRanking > ExpeditionVo.BoardLength ? 1 : 0), 0, places);
        (demond.Text, gold.Text, rankgold.Text) = ($"{tier.demond}", $"{tier.gold}", $"{tier.rankgold}");
    }
}
