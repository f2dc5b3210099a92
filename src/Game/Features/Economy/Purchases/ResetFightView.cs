namespace Lantern.Game.Features.Economy;

/// <summary>Sells another round of the current level's daily fights.</summary>
public class ResetFightView : ResetBaseView
{
    public const string resetFightView = "ResetFightView@01";

    private const int BoughtText = 9950;

    private bool _isBought;

    protected override (int Prices, int Amounts) Rows => (37, 0);
    protected override string ReSet_UI => EconomyEvents.ResetFightView_CS_BuyPhyPower;
    protected override int LeftText => 500006;
    protected override int NoneLeftText => 500009;

    protected override void RegistEvent() => Listen(EconomyEvents.ResetFightView_Close, OnAnswered);

    protected override int Allowed(VipDBNode row) => row.resetHardLevel;

    protected override string Describe() => DisplayLanguage.Pick("再来一轮", "Another Round");

    protected override void Request(int mode)
    {
        var campaign = LevelSelectModelVo.Instance;
        campaign.m_resetFightCount = mode == Buy;
        DispatchMethod.dispatchEvent(EconomyEvents.CS_BuyFightCount, new[] { mode, campaign.getCurrentLevelId() });
    }

    protected override void On_ReSetUI(Reply offer)
    {
        base.On_ReSetUI(offer);
        _isBought = offer.Int(0) == 1;
    }

    private void OnAnswered(object? _)
    {
        if (!_isBought) return;
        this.CreateTipsText(BoughtText);
        OnClose();
    }
}
