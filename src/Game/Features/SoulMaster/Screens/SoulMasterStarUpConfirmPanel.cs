namespace Lantern.Game.Features.SoulMaster;

/// <summary>What the next rank gives and costs, and the button that asks for it.</summary>
public class SoulMasterStarUpConfirmPanel : SoulMasterStarUpBasePanel
{
    private const int NeedsLevelText = 11000086, LevelTooLowText = 11000087, TooFewGoodsText = 11000088, TopRankText = 11000089;

    [Bound] public Grid gridConsume = null!;
    [Bound] public Label labelDisableTips = null!;

    [Op]
    public void OnClickConfirm()
    {
        switch (SoulMasterModule.CanSoulMasterStarUp())
        {
            case SoulMasterStarUpResult.Success:
                CloseView(delayTime: 0);
                DispatchMethod.dispatchEvent(SoulMasterEvents.CS_STAR_UP);
                break;
            case SoulMasterStarUpResult.LevelNotEnough: this.CreateTipsText(LevelTooLowText); break;
            case SoulMasterStarUpResult.ItemNotEnough: this.CreateTipsText(TooFewGoodsText); break;
            case SoulMasterStarUpResult.MaxStar: this.CreateTipsText(TopRankText); break;
        }
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SoulMasterStarUpConfirmPanel;

    protected override void OnInit()
    {
        if (Compare(SoulMasterVo.Instance.rank + 1, isConfirm: true) is not { } next) return;
        foreach (var cost in next.GetConsumeConfigs()) ItemIcon.Create(gridConsume.Node).ShowCost(cost);
        gridConsume.LayOut();
        if (SoulMasterModule.CanSoulMasterStarUp() == SoulMasterStarUpResult.LevelNotEnough)
            labelDisableTips.SetText(NeedsLevelText, 0, next.needLevel);
    }
}
