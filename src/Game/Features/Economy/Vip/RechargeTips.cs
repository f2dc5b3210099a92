namespace Lantern.Game.Features.Economy;

/// <summary>Asks before a parcel is taken, and says that it is free.</summary>
public class RechargeTips : UIBaseView
{
    public const string Template = "RechargeTips@01";

    private const int QuestionText = 240001;

    private const int FirstShared = 2;

    [Bound] public Label m_des = null!;

    /// <summary>The tick box that announces a large parcel to everybody, and what replaces it for a small one.</summary>
    [Bound] public Node m_shareObj = null!, m_noShareObj = null!;

    /// <inheritdoc cref="m_shareObj"/>
    [Bound] public Toggle dian = null!;

    public int m_index;

    public RechargeTips() => m_UIBaseType = UIBaseType.Tips;

    [Op] public void OnComfirm() => SDKManager.Pay(m_index);
    [Op] public void OnCancle() => CloseView();
    [Op] public void shareOther() => GameData.isShareOther = dian.Value;

    protected override void OnInit()
    {
        if (_data is not (RechargeDBNode row, int index)) return;
        Listen(EconomyEvents.RechargeTipsClickView, _ =>
        {
            if (VipVo.Instance.takenParcels.Contains(row.id)) CloseView();          // not when it is another parcel that was taken
        });
        (m_index, m_des.Text) = (index, this.GetText(QuestionText, 2, row.diamond + row.extraDiamond));
        (m_shareObj.Shown, m_noShareObj.Shown) = (index >= FirstShared, index < FirstShared);
        GameData.isShareOther = index < FirstShared || dian.Value;
    }
}
