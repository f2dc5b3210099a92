namespace Lantern.Game.Features.Competition;

/// <summary>What a sweep brings in each band of scores. Its data is the list of bands.</summary>
public class SweepRewardPanel : UIBaseView
{
    public const string Template = "SweepRewardPanel@01";

    [Bound] public Grid bands = null!;

    public override void OnClose() => UIManager.Instance.ClosePanel(Template);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SweepRewardPanel;

    protected override void OnInit() =>
        Contenders.Fill<SweepRewardItem, SweepInfo>(
            bands, "SweepRewardItem@01", _data as List<SweepInfo> ?? [], (item, band) => item.InitItem(band));
}
