namespace Lantern.Game.Features.Partners;

/// <summary>Swallows all touches while the chest opens.</summary>
public class PickCardMaskPanel : UIBaseView
{
    public const string Path = "PickCardMaskPanel@01";

    public PickCardMaskPanel() => m_UIBaseType = UIBaseType.PickCardMaskPanel;
}
