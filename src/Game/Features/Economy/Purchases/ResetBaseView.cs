namespace Lantern.Game.Features.Economy;

/// <summary>A dialog that sells something for diamonds: it asks the server for the offer, and shows the next after each purchase.</summary>
public abstract class ResetBaseView : Dialog
{
    protected const int Ask = 0, Buy = 1;

    [Bound] public Label m_count = null!, m_gem = null!, m_des = null!;

    /// <summary>The purchases left, the price in diamonds, and what it buys.</summary>
    public int m_residueTime, m_gem1, amount;

    private bool _hasOffer;

    protected ResetBaseView() => m_UIBaseType = UIBaseType.Tips;

    /// <summary>The event that brings the server's offer.</summary>
    protected abstract string ReSet_UI { get; }

    /// <summary>The rows with the price of each purchase of a day, and with what it brings.</summary>
    protected abstract (int Prices, int Amounts) Rows { get; }

    /// <summary>How many purchases a day the player's VIP level allows.</summary>
    protected abstract int Allowed(VipDBNode row);

    protected virtual int LeftText => 500012;
    protected virtual int NoneLeftText => 500019;

    public override void OnConfirm()
    {
        if (!_hasOffer) return;
        if (m_residueTime <= 0)
        {
            Till.Refuse(NoneLeftText);
        }
        else if (Till.Covers(PriceType.diamond, m_gem1))
        {
            _hasOffer = false;                          // the next purchase may cost more, so its offer comes first
            Request(Buy);
        }
    }

    protected abstract void Request(int mode);

    protected abstract string Describe();

    protected override void OnInit()
    {
        Listen(ReSet_UI, values => On_ReSetUI(new Reply(values)));
        Request(Ask);
    }

    protected virtual void On_ReSetUI(Reply offer)
    {
        (m_residueTime, m_gem1, amount, _hasOffer) = (offer.Int(1, m_residueTime), offer.Int(2, m_gem1), offer.Int(3, amount), true);
        if (m_gem1 == 0) m_gem1 = Configured(Rows.Prices);
        if (amount == 0) amount = Configured(Rows.Amounts);
        (m_count.Text, m_gem.Text, m_des.Text) = (this.GetText(LeftText, 0, m_residueTime), $"{m_gem1}", Describe());
        if (offer.Int(0) == 1) AudioManager.Instance.PlaySound(AudioType.Sound_UI, "sound_pay");
    }

    // For an offer that names no price: what the next purchase of the day usually costs.
    private int Configured(int row)
    {
        var steps = ColumnText.Ints(ConfigManager.Instance.GetConfigureNode(row)?.parameter ?? "", "|");
        var bought = Allowed(VipVo.Instance.GetVipInfo(VipVo.Instance.vipLevel).vipDBNode) - m_residueTime;
        return steps.Count == 0 ? 0 : steps[Math.Clamp(bought, 0, steps.Count - 1)];
    }
}
