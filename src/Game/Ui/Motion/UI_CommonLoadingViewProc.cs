namespace Lantern.Game.Ui;

/// <summary>A progress bar that events show, hide and remove.</summary>
public class UI_CommonLoadingViewProc : Component
{
    [Bound] public Slider mSlider = null!;

    public void progressProc(float currentValue, float totalValue) =>
        mSlider.Value = currentValue >= totalValue ? 1 : currentValue / totalValue;

    protected override void OnFirst()
    {
        DispatchMethod.registerEvent(UiEvents.mActiveCommonLoadingView, _ => Node.Shown = true);
        DispatchMethod.registerEvent(UiEvents.mDisActiveCommonLoadingView, _ => Node.Shown = false);
        DispatchMethod.registerEvent(UiEvents.mDestroyCommonLoadingView, _ => Node.Destroy());
    }
}
