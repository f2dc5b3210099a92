namespace Lantern.Game.Features.Economy;

/// <summary>Asks before a parcel is taken, and says that it is free.</summary>
public class RechargeTips : UIBaseView
{
    public const string Template = "RechargeTips@01";

    private const int QuestionText = 240001;

    [Bound] public Label m_des = null!;

    public int m_index;

    public RechargeTips() => m_UIBaseType = UIBaseType.Tips;

    [Op] public void OnComfirm() => SDKManager.Pay(m_index);
    [Op] public void OnCancle() => CloseView();

    protected override void OnInit()
    {
        Listen(EconomyEvents.RechargeTipsClickView, _ => CloseView());
        if (_data is not (RechargeDBNode row, int index)) return;
        (m_index, m_des.Text) = (index, this.GetText(QuestionText, 2, row.diamond + row.extraDiamond));
    }
}
