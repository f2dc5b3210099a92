using System.Text.Json;
using System.Text.Json.Nodes;

namespace Lantern.Game.Features.Study;

/// <summary>
/// Brings a picture or a sound to its node. "pack/picture" and the names of sounds are the game's own; any other plain file name
/// is asked of the file service, once, and kept in a cache.
/// </summary>
public class QuestionMedia : Component
{
    private const int Found = 200;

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
        else Fetch(key, Image.From, image => picture.Image = image);
    }

    public void loadAudioFile(string key, Action<Clip> arrived)
    {
        _transfer?.Stop();
        if (GameMusicSpace.Static_GetAudioByName(key.Replace(".mp3", ""), MusicSpaceType.questionAudioClip) is { } own) arrived(own);
        else Fetch(key, bytes => Clip.From(bytes), arrived);
    }

    protected override void OnHidden() => _transfer?.Stop();

    // A cached file that cannot be read is fetched again.
    private void Fetch<T>(string key, Func<byte[], T?> decode, Action<T> arrived) where T : class
    {
        if (key is "" or "." or ".." || key.AsSpan().ContainsAny("/\\:\0")) return;
        var file = Path.Combine(ImagePath, key);
        if (File.Exists(file) && decode(File.ReadAllBytes(file)) is { } kept) arrived(kept);
        else Get($"{Host}/resouce/url/1/{Uri.EscapeDataString(key)}", answer => Get(AddressIn(answer), Keep));

        void Keep(byte[] bytes)
        {
            if (decode(bytes) is not { } media) return;
            arrived(media);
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

    private static string? AddressIn(byte[] answer)
    {
        try
        {
            return JsonNode.Parse(answer) is JsonObject fields && $"{fields["code"]}" == $"{Found}" ? $"{fields["_data"]}" : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
