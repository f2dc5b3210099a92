using System.Runtime.CompilerServices;
using System.Text;

namespace Lantern.Engine;

public static partial class Content
{
    private static readonly string[] PixelEndings = [".png", ".jpg"];

    /// <summary>An image of a pack, by its name or its number. If it is missing: null, and a line in the log.</summary>
    public static Image? Image(string pack, string name)
    {
        var image = FindImage(pack, name);
        if (image == null && name != "") Log.Write(Log.Warning, $"There is no picture {pack}/{name}");
        return image;
    }

    /// <summary>Like <see cref="Image"/>, for an image that may well be missing.</summary>
    public static Image? FindImage(string pack, string name) =>
        Shelf.Compiled($"{pack}/{name}", () => new StrongBox<Image?>(ReadImage(pack, name))).Value;

    private static Image? ReadImage(string pack, string name)
    {
        var path = $"art/{pack}/{name}";
        if (Shelf.Read($"{path}.svg") is { } file)
        {
            try
            {
                return new Image(new Drawing($"{path}.svg", file));
            }
            catch (InvalidDataException error)
            {
                Log.Write(Log.Error, error.Message);
                return null;
            }
        }
        if (PixelEndings.Select(ending => Shelf.Read(path + ending)).FirstOrDefault(bytes => bytes != null) is { } pixels)
        {
            var image = Engine.Image.From(pixels);
            if (image == null) Log.Write(Log.Error, $"{path}: the picture file is damaged or too large.");
            return image;
        }
        var numbers = Shelf.Compiled(pack, () => ReadNumbers(pack));
        return numbers.TryGetValue(name, out var named) && !numbers.ContainsKey(named) ? FindImage(pack, named) : null;
    }

    private static Dictionary<string, string> ReadNumbers(string pack)
    {
        var numbers = new Dictionary<string, string>();
        foreach (var line in Encoding.UTF8.GetString(Shelf.Read($"art/{pack}/numbers.txt") ?? []).Split('\n'))
        {
            if (line.Split(' ', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries) is [var number, var name, ..])
            {
                numbers[number] = name;
            }
        }
        return numbers;
    }
}
