namespace Lantern.Game.Features.Videos;

/// <summary>A still picture of each film that lies on the machine, taken a second after its start.</summary>
public static class SaveToJPG
{
    /// <summary>By file name.</summary>
    public static readonly Dictionary<string, Image> DicTexture = [];

    public static void Show(AppraiseInfo info, Action<Image> show)
    {
        var name = info.VideoLocalName;
        if (DicTexture.TryGetValue(name, out var known)) show(known);
        else if (info.IsOwnFilm || info.IsHasLocalVideo)
        {
            Film.Still(info.IsOwnFilm ? info.url : info.LocalPath, 1, (image, length) =>
            {
                if (image == null) return;
                (DicTexture[name], info.videoLength) = (image, (int)(1000 * length));
                show(image);
            });
        }
    }
}
