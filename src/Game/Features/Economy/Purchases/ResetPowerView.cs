namespace Lantern.Game.Features.Economy;

/// <summary>Sells stamina.</summary>
public class ResetPowerView : ResetBaseView
{
    public const string resetPowerView = "ResetPowerView@01";

    private const int AmountText = 500011, StillShortText = 9035;
    private const string Reason = "钻石兑换体力";

    protected override (int Prices, int Amounts) Rows => (36, 35);
    protected override string ReSet_UI => EconomyEvents.ResetPowerView_CS_BuyPhyPower;

    private static bool IsShortOfALevel => BattleQueueVo.Instance.ResetPowerPathType == OpenEnergShopType.SelectLevelPanel
        && RoleManager.Instance.GetPower() < BattleQueueVo.Instance.EnterCurentLevelEnerger;

    public override void OnCancel()
    {
        if (IsShortOfALevel) this.CreateTipsText(StillShortText);
        BattleQueueVo.Instance.ResetPowerPathType = OpenEnergShopType.MainPanel;
        base.OnCancel();
    }

    // Tells a player who wanted to start a level why this dialog has come instead.
    protected override void OnInit()
    {
        base.OnInit();
        var needed = BattleQueueVo.Instance.EnterCurentLevelEnerger;
        if (IsShortOfALevel) DisplayLanguage.Tip($"这一关要吃{needed}个桃子。", $"This level takes {needed} peaches.");
    }

    protected override int Allowed(VipDBNode row) => row.power;

    protected override string Describe() => this.GetText(AmountText, 0, amount);

    protected override void Request(int mode)
    {
        if (mode == Buy && GameSystem.getInstance() is { } system)
        {
            system.AddDiamondChangeReason(Reason);
            system.AddPhysicalPowerChangeReason(Reason);
        }
        DispatchMethod.dispatchEvent(EconomyEvents.CS_BuyPhyPower, mode);
    }
}
