namespace Lantern.Game.Ui;

/// <summary>Says so when a line has no room for what was typed, or can't draw it, as with emoji.</summary>
public class DroppedLetters : Component
{
    private const int Texts = 250008;
    private const float Pause = 3;

    private float _quietUntil;

    protected override void OnShown() => Keys.Dropped.Add(Tell);

    protected override void OnHidden() => Keys.Dropped.Remove(Tell);

    private void Tell(int most)
    {
        if (Now.Real < _quietUntil) return;
        _quietUntil = Now.Real + Pause;
        Tips.CreateTipsText(most == 0 ? this.GetText(Texts, 1) : this.GetText(Texts, 0, most));
    }
}
