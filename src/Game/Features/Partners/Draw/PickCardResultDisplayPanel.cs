namespace Lantern.Game.Features.Partners;

/// <summary>One partner alone on the stage.</summary>
public class PickCardResultDisplayPanel : UIBaseView
{
    [Bound] public PickCardHeroInfoWidget heroInfo = null!;

    public PickCardResultDisplayPanel() => m_UIBaseType = UIBaseType.PickCardResultDisplayPanel;

    private PickCardResultDisplayParam Param => _data as PickCardResultDisplayParam? ?? default;

    public static void Open(int partnerId, bool playTween, bool isCopy = false) =>
        UIManager.Instance.OpenPanel(UIConfig.PickCardResultDisplayPanel,
            new PickCardResultDisplayParam(partnerId, playTween, isCopy: isCopy));

    [Op]
    public void OnClick()
    {
        if (heroInfo.isPlayingTween) return;
        CloseView(delayTime: 0.05f);
        Param.closeCallback?.Invoke();
    }

    [Op] public void OnReInit() => OnInit();

    protected override void OnInit()
    {
        heroInfo.Init(Param.partnerId, Param.playTween);
        if (Param.isCopy) heroInfo.nodeNew.Shown = false;
    }
}
