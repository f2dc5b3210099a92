namespace Lantern.Engine;

/// <summary>Questions to the volumes of the stage. <c>layers</c> has one bit for each layer.</summary>
public static class Space
{
    private static Contacts Contacts => Stage.Current.Service<Contacts>();

    /// <summary>All volumes that a ball touches.</summary>
    public static List<Volume> Overlap(Vector3 centre, float radius, int layers = -1) =>
        [.. On(layers).Where(volume => Hull.Of(volume).Touches(Hull.Ball(centre, radius)))];

    /// <summary>The two neither meet nor stop each other from now on.</summary>
    public static void Ignore(Volume a, Volume b) => Contacts.Ignored.Add((a, b));

    private static IEnumerable<Volume> On(int layers) =>
        Contacts.Volumes.Where(volume => volume.Present && Layers.Holds(layers, volume.Node.Layer));
}
