namespace Lantern.Game.BattleUi;

/// <summary>A part of the HUD that slides out of the way and back, with a button whose arrow shows the next direction.</summary>
public class FoldingStrip : Component
{
    /// <summary>What slides; played forward, the tweens hide the strip.</summary>
    [Bound] public List<Tween> slides = [];

    [Bound] public Picture handle = null!;

    public bool IsAway { get; private set; }

    public void Fold(bool away)
    {
        (IsAway, handle.Name) = (away, away ? "Button_3" : "Button_1");
        foreach (var slide in slides)
        {
            if (away) slide.Forward();
            else slide.Back();
        }
    }

    /// <summary>The button takes no taps for so many game seconds.</summary>
    public void Lock(float seconds)
    {
        var area = handle.Node.Get<Box>()!;
        area.Enabled = false;
        Later(() => area.Enabled = true, seconds);
    }
}
