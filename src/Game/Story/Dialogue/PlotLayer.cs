namespace Lantern.Game.Story;

/// <summary>A full-screen layer of a plot, which keeps taps from the world while it shows.</summary>
public abstract class PlotLayer : UIBaseView
{
    protected PlotLayer() => m_UIBaseType = UIBaseType.Option;

    protected override void OnShown() => ShieldRay.CoverMap(true);

    protected override void OnHidden() => ShieldRay.CoverMap(false);
}
