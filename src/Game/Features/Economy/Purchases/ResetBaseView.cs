namespace Lantern.Game.Features.Economy;

/// <summary>A dialog that sells something for diamonds: it asks the server for the offer, and shows the next after each purchase.</summary>
public abstract class ResetBaseView : Dialog
{
    protected const int Ask = 0, Buy = 1;

    [Bound] public Label m_count = null!, m_gem = null!, m_des = null!;

    public int m_residueTime, price, amount;

    private bool _hasOffer;

    protected ResetBaseView() => m_UIBaseType = UIBaseType.Tips;

    /// <summary>The event that brings the server's offer.</summary>
    protected abstract string ReSet_UI { get; }

    protected virtual int LeftText => 500012;
    protected virtual int NoneLeftText => 500019;

    public override void OnConfirm()
    {
        if (!_hasOffer || IsClosing) return;
        if (m_residueTime <= 0)
        {
            Till.Refuse(NoneLeftText);
        }
        else if (Till.Covers(PriceType.diamond, price))
        {
            // The next purchase may be dearer, so a second tap waits for its price.
            _hasOffer = false;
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
        (m_residueTime, price, amount, _hasOffer) = (offer.Int(1, m_residueTime), offer.Int(2, price), offer.Int(3, amount), true);
        (m_count.Text, m_gem.Text, m_des.Text) = (this.GetText(LeftText, 0, m_residueTime), $"{price}", Describe());
        if (offer.Int(0) == 1) AudioManager.Instance.PlaySound(AudioType.Sound_UI, "sound_pay");
    }
}
