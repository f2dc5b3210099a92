namespace Lantern.Game.Ui;

/// <summary>Tells the player when an input line is full, or can't show what was typed, such as an emoji.</summary>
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
