namespace Lantern.Game.Legacy.Drum;

/// <summary>The banner that counts commands in a row. It swoops in with the first, anew with fever, and anew with the tenth.</summary>
public class ComboBanner : Component
{
    private const int TopCombo = 9;
    private const float Near = 30;

    [Bound] public Label words = null!;

    /// <summary>Where it hangs unseen, in a combo and in fever, and the share of the way that it goes in a second.</summary>
    public Vector3 away = new(-900, 164, 0), combo = new(-440, 164, 0), fever = new(-420, 164, 0);
    public float combSpeed = 4;

    private PlayerControl army = null!;
    private bool _swoops, _wasFever, _wasTop;
    private int _shown = -1;

    protected override void OnFirst() => army = DrumBox.Find<PlayerControl>()!;

    protected override void OnFrame()
    {
        var isTop = army.batterCount >= TopCombo;
        if ((army.isFerver && !_wasFever) || (isTop && !_wasTop)) _swoops = true;
        (_wasFever, _wasTop) = (army.isFerver, isTop);
        Node.Get<Picture>()?.Name = isTop ? "combo_top" : army.isFerver ? "combo_fever" : "combo_plain";
        ShowCount();

        var goal = !army.isBatter || _swoops ? away : army.isFerver ? fever : combo;
        Node.Position = Vector3.Lerp(Node.Position, goal, Math.Clamp(Now.GameStep * combSpeed * (_swoops ? 3 : 1), 0, 1));
        if (Vector3.Distance(Node.Position, away) < Near) _swoops = false;
    }

    private void ShowCount()
    {
        var count = army.ferverCount + 1 + (army.isFerver ? 1000 : 0);
        if (count == _shown || !army.isBatter) return;
        _shown = count;
        words.Text = (army.isFerver ? DisplayLanguage.Pick("热场", "Fever") : DisplayLanguage.Pick("连击", "Combo")) + $" ×{army.ferverCount + 1}";
    }
}
