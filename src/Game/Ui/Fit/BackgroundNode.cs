namespace Lantern.Game.Ui;

/// <summary>A piece of scenery that names the picture for its flat copy, as a path that ends in ".mat".</summary>
public class BackgroundNode : Component
{
    public string rendererMaterrialPath = "";

    /// <summary>Puts a flat copy into <paramref name="parent"/>, at the place that this piece has in its own parent.</summary>
    public Node CoverIn(Node parent)
    {
        var copy = new Node(Node.Name, parent) { Position = Node.Position, Angles = Node.Angles, Scale = Node.Scale };
        var (pack, name) = (Path.GetDirectoryName(rendererMaterrialPath), Path.GetFileNameWithoutExtension(rendererMaterrialPath));
        if (Content.FindImage(pack ?? "", name) is not { } image) return copy;
        var picture = copy.Add<Picture>();
        (picture.Image, picture.Width, picture.Height) = (image, image.Width, image.Height);
        return copy;
    }
}
