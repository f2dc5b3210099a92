namespace Lantern.Game.Legacy.Drum;

/// <summary>The row of units that have fallen.</summary>
public class DieShow : Component
{
    /// <summary>The middle of the row.</summary>
    [Bound] public Node showPoint = null!;

    public float distance = 34;

    /// <summary>How many of each class have fallen in this run.</summary>
    public readonly int[] reducePlayerNumber = new int[ZGameClass.UnitClasses];

    private readonly List<Node> allObject = [];

    /// <summary>Adds one, and answers how many there are now.</summary>
    public int AddShowIndext(int kind)
    {
        reducePlayerNumber[kind]++;
        allObject.Add(Content.Make($"DrumFallen_{kind}@01", showPoint)!);
        foreach (var (i, icon) in allObject.Index()) icon.Position = new Vector3(distance * (i - (allObject.Count - 1) / 2f), 0, 0);
        return allObject.Count;
    }
}
