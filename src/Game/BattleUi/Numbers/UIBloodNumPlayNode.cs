namespace Lantern.Game.BattleUi;

/// <summary>A number as a plain label, for an effect that brings its own template: a child "child" with tweens, and in it "Num".</summary>
public class UIBloodNumPlayNode(Node gb)
{
    private const float AboveHead = 10;

    private readonly Label lb = gb.Find("child/Num")!.Get<Label>()!;

    public Node mGameObjec => gb;

    public bool GbActive => gb.Shown;

    public void play(int value, Role target)
    {
        if (!target.Alive()) return;
        (gb.Shown, gb.Position, lb.Text) = (true, target.HeadIn(gb.Parent) with { Z = 0 } + Vector3.UnitY * AboveHead, $"{value}");
        foreach (var tween in gb.Below<Tween>()) tween.Restart();
    }
}
