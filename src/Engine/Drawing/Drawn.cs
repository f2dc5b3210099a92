namespace Lantern.Engine;

/// <summary>A component that has a place in the drawing order.</summary>
public abstract class Drawn : Component
{
    internal const int DefaultQueue = 3000;

    /// <summary>The queue that was asked for (0: automatic) and the one that the last arrangement gave.</summary>
    internal int OwnQueue, QueueInForce = DefaultQueue;

    internal Look? OwnLook;

    /// <summary>Its entry in the last arrangement.</summary>
    internal Scenery.Entry? Entry;

    /// <summary>Higher queues are drawn later. Reads back the number in force; write 0 for automatic.</summary>
    [NotCopied]
    public int Queue
    {
        get
        {
            if (OwnQueue != 0) return OwnQueue;
            Node.Stage.Service<Scenery>().Arrange();
            return QueueInForce;
        }
        set => Reorder(ref OwnQueue, value);
    }

    /// <summary>The order within a panel; 0 takes the depth of the nearest widget above. Equal depths go by tree order.</summary>
    public int Depth { get; set => Reorder(ref field, value); }

    [NotCopied]
    public Look Look
    {
        get => OwnLook ??= new Look();
        set => OwnLook = value;
    }

    /// <summary>What this is a part of, such as a limb's puppet: it decides the place in the order, and adds its own look.</summary>
    internal virtual Drawn? Leader => null;

    internal virtual void Paint(Painter painter) { }

    internal override void CopyState(Component source) => (OwnQueue, OwnLook) = (((Drawn)source).OwnQueue, ((Drawn)source).OwnLook?.Copy());

    private void Reorder(ref int number, int value)
    {
        if (number != value && Node != null) Node.Stage.Arrangement++;
        number = value;
    }
}
