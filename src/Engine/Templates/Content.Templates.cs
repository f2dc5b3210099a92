namespace Lantern.Engine;

public static partial class Content
{
    public static bool English { get; set; }
    public static Calls<string> Changed { get; } = new();
    public static Node? Make(string template, Node? parent = null, bool shown = true) => throw new NotSupportedException("The template loader is on its way.");
    internal static void MakeScene(string scene) => Make(scene);
}

public sealed partial class Node
{
    public Node Copy(Node? parent = null) => throw new NotSupportedException("The template loader is on its way.");
}
