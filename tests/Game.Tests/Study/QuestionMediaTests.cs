using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Lantern.Game.Tests;

/// <summary>Pictures that come from a file service.</summary>
public class QuestionMediaTests : GameTest
{
    [Fact]
    public void APictureIsFetchedOnceABrokenCopyAgainAndAPathNever()
    {
        using var service = new TcpListener(IPAddress.Loopback, 0);
        service.Start();
        var host = AppConfig.Instance.questionPath = $"http://{service.LocalEndpoint}";
        var (key, picture) = ($"{Guid.NewGuid()}.jpg", new Node("picture").Add<Picture>());
        var (media, cached) = (picture.Node.Add<QuestionMedia>(), Path.Combine(QuestionMedia.ImagePath, key));
        var file = Stage.Picture().Encode("png");
        File.WriteAllText(cached, "broken");

        media.loadImageFile(key);
        Assert.Contains($"/resouce/url/1/{key}", Answer(service, Encoding.UTF8.GetBytes($$"""{"_data":"{{host}}/file","code":200}""")));
        Assert.Contains("/file", Answer(service, file));
        Until(() => picture.Image != null);
        Assert.Equal(file, File.ReadAllBytes(cached));

        media.loadImageFile($"../Cache/{key}");
        Assert.Null(picture.Image);
        media.loadImageFile(key);
        Assert.NotNull(picture.Image);
        File.Delete(cached);
    }

    [Fact]
    public void APlainNameMayBeAPictureOfTheGamesOwn()
    {
        var picture = new Node("picture").Add<Picture>();
        picture.Node.Add<QuestionMedia>().loadImageFile("DoubleHit01.jpg");
        Assert.NotNull(picture.Image);
    }

    /// <summary>Answers one request and returns its first line.</summary>
    private string Answer(TcpListener service, byte[] body)
    {
        Until(service.Pending);
        using var client = service.AcceptTcpClient();
        using var reader = new StreamReader(client.GetStream());
        var request = reader.ReadLine()!;
        while (reader.ReadLine() is { Length: > 0 }) { }
        client.GetStream().Write(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
        client.GetStream().Write(body);
        return request;
    }

    private void Until(Func<bool> holds) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Stage.Frame();
        return holds();
    }, TimeSpan.FromSeconds(60)));
}
