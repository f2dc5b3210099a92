namespace Lantern.Game.Ui;

/// <summary>Holds the panel on its node at one depth, whatever the screen manager gives it.</summary>
public class UIPanelLock : Component
{
    public int depth = 100;

    protected override void OnLate() => Node.Get<Panel>()?.Depth = depth;
}
