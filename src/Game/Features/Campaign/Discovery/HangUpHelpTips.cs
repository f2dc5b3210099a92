namespace Lantern.Game.Features.Campaign;

/// <summary>The page that explains the discovery.</summary>
public class HangUpHelpTips : UIBaseView
{
    public const string Template = "HangUpHelpTips@01";

    public HangUpHelpTips() => m_UIBaseType = UIBaseType.WeaponSoulExplanation;

    [Op] public void OnClick() => CloseView();
}
