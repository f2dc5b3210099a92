namespace Lantern.Game.Ui;

/// <summary>Keeps a node a little smaller unless this button is the selected one.</summary>
public class FButtonScale : Component
{
    [Bound] public Node obj = null!;

    protected override void OnFirst()
    {
        myscale(Node, false);
        Node.Need<Listener>().onSelect += myscale;
    }

    private void myscale(Node _, bool selected) => obj.Scale = new Vector3(selected ? 1 : 0.9f);
}
