namespace Lantern.Game.Features.Videos;

/// <summary>A still picture of each film that lies on the machine, taken a second after its start.</summary>
public static class SaveToJPG
{
    private const int Quality = 8;

    /// <summary>By file name.</summary>
    public static readonly Dictionary<string, Image> DicTexture = [];

    /// <summary>Takes the picture of a film for the lists, and tells how long the film is.</summary>
    public static void SaveJPGByID2(string path, Action<float> taken) => Film.Still(path, 1, (image, length) =>
    {
        if (image == null) return;
        DicTexture[Path.GetFileName(path)] = image;
        taken(length);
    });

    public static Image? GetJPGById(string name) => DicTexture.GetValueOrDefault(name);

    /// <summary>Writes the picture of a film as a small file beside it.</summary>
    public static void SaveJPGByID(string path) => Film.Still(path, 1, (image, _) =>
    {
        if (image != null) SafeFile.Write(path + ".jpg", image.Encode("jpg", Quality));
    });
}
