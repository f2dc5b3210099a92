namespace Lantern.Game.Features.Economy;

/// <summary>Sells gold.</summary>
public class ResetGoldView : ResetBaseView
{
    public const string resetGoldView = "ResetGoldView@01";

    private const int GoldWord = 9020;
    private const string Reason = "钻石兑换金币";

    protected override (int Prices, int Amounts) Rows => (33, 34);
    protected override string ReSet_UI => EconomyEvents.ReSet_UI_CS_BuyGold;
    protected override int LeftText => 500017;

    protected override int Allowed(VipDBNode row) => row.coinBuy;

    protected override string Describe() => $"{CommonFunction.ChangeNumber(amount)} {this.GetText(GoldWord)}";

    protected override void Request(int mode)
    {
        if (mode == Buy && GameSystem.getInstance() is { } system)
        {
            system.AddDiamondChangeReason(Reason);
            system.AddGoldChangeReason(Reason);
        }
        DispatchMethod.dispatchEvent(EconomyEvents.CS_BuyGold, mode);
    }
}
