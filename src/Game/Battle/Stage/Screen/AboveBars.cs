namespace Lantern.Game.Battle.Stage;

/// <summary>Keeps its panel above the bars and numbers of a fight, and below the pages that open over the fight.</summary>
public class AboveBars : Component
{
    protected override void OnShown() => Lift();

    // The pages below the fight may close during it. Then the fight's interface gets a lower depth.
    protected override void OnLate() => Lift();

    private void Lift()
    {
        if (UIManager.Instance.DepthOver(UIBaseType.ScreenModule) is > 0 and var depth) Node.Get<Panel>()?.Depth = depth;
    }
}
