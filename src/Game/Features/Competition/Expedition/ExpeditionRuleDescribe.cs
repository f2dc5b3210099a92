/*
 * Asks for the player's places on opening and fills the labels only when
 * ExpeditionRuleDescribeUI_Uptade comes, reading m_RuleDescribeInfo afresh each time.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>The rules of the ladder, with the player's places and the pay of the present one.</summary>
public class ExpeditionRuleDescribe : UIBaseView
{
    private const int CurrentText = 700011, BestText = 700012;

    [Bound] public Label current = null!, best = null!, band = null!, demond = null!, gold = null!, rankgold = null!;

    public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EconomyView;

    protected override void OnInit()
    {
        Listen(CompetitionEvents.ExpeditionRuleDescribeUI_Uptade, Refresh);
        // Sent after the listener is in place, so that even an immediate answer would be heard.
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_Requset_RuleDescribe);
    }

    private void Refresh(object? _)
    {
        var info = ExpeditionVo.Instance.m_RuleDescribeInfo;
        // Tier searches the bands at each access, so it is kept here. Below all bands it is an
        // empty row, and the pay labels show that row's defaults.
        var tier = info.Tier;
        current.Text = this.GetText(CurrentText, 0, info.CurrentRankingDes);
        best.Text = this.GetText(BestText, 0, info.MaxRankingDes);
        band.Text = this.GetText(info.LanguageID, 0, info.des);
        (demond.Text, gold.Text, rankgold.Text) = ($"{tier.demond}", $"{tier.gold}", $"{tier.rankgold}");
    }
}
