namespace Lantern.Game.Ui;

/// <summary>Takes its node away two seconds after it appears.</summary>
public class DisappearShow : Component
{
    protected override void OnFirst() => Node.Destroy(2);
}
