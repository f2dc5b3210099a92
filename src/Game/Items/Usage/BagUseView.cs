namespace Lantern.Game.Items;

/// <summary>Shows a material or a piece of equipment.</summary>
public class BagUseView : GoodDisplay
{
    [Bound] public Label m_GoodDescriptionEN = null!;

    public BagUseView() => m_UIBaseType = UIBaseType.BagUseView;

    protected override void OnInit()
    {
        base.OnInit();
        m_GoodDescriptionEN.Text = Content.English ? "" : Row.descriptionEN;
    }
}
