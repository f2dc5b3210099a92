namespace Lantern.Game.Battle.Stage;

/// <summary>Keeps its panel above the bars and numbers of a fight, and below the pages that open over the fight.</summary>
public class AboveBars : Component
{
    protected override void OnShown() => Lift();

    // The pages from which the fight was entered may close during it; then its interface moves down.
    protected override void OnLate() => Lift();

    private void Lift()
    {
        if (UIManager.Instance.DepthOver(UIBaseType.ScreenModule) is > 0 and var depth) Node.Get<Panel>()?.Depth = depth;
    }
}
