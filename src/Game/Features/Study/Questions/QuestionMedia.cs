using System.Text.Json;

namespace Lantern.Game.Features.Study;

/// <summary>
/// Brings a picture or a sound to its node. "pack/picture" and the names of sounds are the game's own, as are the pictures of the study's
/// pack; any other plain file name is fetched from the file service once, and kept in a cache.
/// </summary>
public class QuestionMedia : Component
{
    private const string Found = "200";

    private Transfer? _transfer;

    /// <summary>The game's own server has a file service, unless another one is named.</summary>
    private static string Host =>
        AppConfig.Instance.questionPath is { Length: > 0 } named ? named : $"http://{AppConfig.Instance.homeServer}";

    public static string ImagePath => Directory.CreateDirectory(Path.Combine(Folders.Temporary, "Cache")).FullName;

    public void loadImageFile(string key)
    {
        var picture = Node.Get<Picture>()!;
        _transfer?.Stop();
        picture.Name = "";
        if (key.Split('/') is [var pack and not ("" or "." or ".."), var name]) (picture.Pack, picture.Name) = (pack, name);
        else if ((LoadOwnImage(key) ?? LoadLocalImage(key)) is { } kept) picture.Image = kept;
        else DownloadImage(key, image => picture.Image = image);
    }

    public void loadAudioFile(string key, Action<Clip> arrived)
    {
        _transfer?.Stop();
        var own = GameMusicSpace.Static_GetAudioByName(key.Replace(".mp3", ""), MusicSpaceType.questionAudioClip);
        if ((own ?? LoadLocalAudio(key)) is { } clip) arrived(clip);
        else DownloadAudio(key, arrived);
    }

    protected override void OnHidden() => _transfer?.Stop();

    private static bool IsFileName(string key) => key is not ("" or "." or "..") && !key.AsSpan().ContainsAny("/\\:\0");

    private static Image? LoadOwnImage(string key) =>
        IsFileName(key) ? Content.FindImage(UIConfig.question, key.Replace(".jpg", "")) : null;
    private static Image? LoadLocalImage(string key) => LoadLocal(key, Image.From);
    private static Clip? LoadLocalAudio(string key) => LoadLocal(key, bytes => Clip.From(bytes));

    // A cached file that cannot be read is fetched again.
    private static T? LoadLocal<T>(string key, Func<byte[], T?> decode) where T : class =>
        IsFileName(key) && Path.Combine(ImagePath, key) is var file && File.Exists(file) ? decode(File.ReadAllBytes(file)) : null;

    private void DownloadImage(string key, Action<Image> arrived) => Download(key, Image.From, arrived);
    private void DownloadAudio(string key, Action<Clip> arrived) => Download(key, bytes => Clip.From(bytes), arrived);

    private void Download<T>(string key, Func<byte[], T?> decode, Action<T> arrived) where T : class
    {
        if (!IsFileName(key)) return;
        Get($"{Host}/resouce/url/1/{Uri.EscapeDataString(key)}", answer =>
        {
            var fields = analysis(answer);
            if (fields.GetValueOrDefault("code") == Found) Get(fields.GetValueOrDefault("_data"), Keep);
        });

        void Keep(byte[] bytes)
        {
            if (decode(bytes) is not { } media) return;
            arrived(media);
            var file = Path.Combine(ImagePath, key);
            File.WriteAllBytes(file + ".part", bytes);
            File.Move(file + ".part", file, overwrite: true);
        }
    }

    private void Get(string? address, Action<byte[]> done)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https")) return;
        _transfer = Web.Get(uri.AbsoluteUri, transfer =>
        {
            if (string.IsNullOrEmpty(transfer.Error)) done(transfer.Bytes);
            else MyDebug.Log(transfer.Error);
        });
    }

    /// <summary>The fields of the service's answer, which is a flat JSON object; empty for any other answer.</summary>
    private static Dictionary<string, string> analysis(byte[] answer)
    {
        try
        {
            return JsonDocument.Parse(answer).RootElement.EnumerateObject().DistinctBy(field => field.Name)
                .ToDictionary(field => field.Name, field => $"{field.Value}");
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            return [];
        }
    }
}
