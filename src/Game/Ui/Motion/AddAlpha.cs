namespace Lantern.Game.Ui;

/// <summary>Fades the widget on its node once and removes itself.</summary>
public class AddAlpha : Component
{
    private Area mWidget = null!;
    private float form, to, m_totlaTime;

    /// <summary>The delay is real time, the fade itself game time.</summary>
    public void OnPlay(float from, float to, float time, float delay = 0)
    {
        mWidget = Node.Get<Area>() ?? Node.Add<Panel>();
        (form, this.to, m_totlaTime) = (from, to, time);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(Fade, Node, delay);
    }

    private void Fade()
    {
        mWidget.Alpha = m_totlaTime > 0 ? form : to;
        if (m_totlaTime <= 0)
        {
            Destroy();
            return;
        }

        var fade = Node.Change(form, to, m_totlaTime, alpha => mWidget.Alpha = alpha);
        fade.Ease = Ease.Linear;
        fade.Done.Add(_ => Destroy());
    }
}
