namespace Lantern.Game.Ui;

/// <summary>Fades the widget on its node once and removes itself.</summary>
public class AddAlpha : Component
{
    /// <summary>The delay is real time, the fade itself game time.</summary>
    public void OnPlay(float from, float to, float time, float delay = 0)
    {
        Area mWidget = Node.Get<Area>() ?? Node.Add<Panel>();
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => Fade(mWidget, from, to, time), Node, delay);
    }

    private void Fade(Area mWidget, float from, float to, float time)
    {
        mWidget.Alpha = time > 0 ? from : to;
        if (time <= 0)
        {
            Destroy();
            return;
        }

        var fade = Node.Change(from, to, time, alpha => mWidget.Alpha = alpha);
        fade.Ease = Ease.Linear;
        fade.Done.Add(_ => Destroy());
    }
}
