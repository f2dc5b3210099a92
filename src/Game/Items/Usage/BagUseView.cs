namespace Lantern.Game.Items;

/// <summary>Shows a material or a piece of equipment.</summary>
public class BagUseView : GoodDisplay
{
    public BagUseView() => m_UIBaseType = UIBaseType.BagUseView;
}
