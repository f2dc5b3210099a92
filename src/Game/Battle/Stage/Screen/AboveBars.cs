namespace Lantern.Game.Battle.Stage;

/// <summary>Keeps its panel above the bars and numbers of a fight, and below the pages that open over the fight.</summary>
public class AboveBars : Component
{
    /// <summary>It is the sign of a great blow, so it lies above the mask of the lesson on these.</summary>
    public bool isTaught;

    protected override void OnShown() => Lift();

    // The pages below the fight may close during it. Then the fight's interface gets a lower depth.
    protected override void OnLate() => Lift();

    private void Lift()
    {
        var below = isTaught && KeyInputGuideView.IsAboutSigns ? UIBaseType.KeyInputGuideView : UIBaseType.ScreenModule;
        if (UIManager.Instance.DepthOver(below) is > 0 and var depth) Node.Get<Panel>()?.Depth = depth;
    }
}
