/*
 * Tests the HTTP side of the game's port, where a lookup answers in JSON with a code and, for a
 * known sound, the address to fetch it from. Fetching that address returns the file's bytes
 * unchanged.
 */
using System.Text.Json;

namespace Lantern.Server.Tests;

/// <summary>The files of questions, asked for over HTTP on the game's port.</summary>
public class MediaTests : ServerTest
{
    private readonly HttpClient _client = new();

    [Fact]
    public async Task ASoundIsFoundAndFetchedWhileTheGameGoesOn()
    {
        var robot = await Enter();
        var found = await Lookup("v-goat.mp3");
        Assert.Equal("200", found.GetProperty("code").GetString());
        // The lookup asks for an mp3, but what arrives is the ogg file of the same name.
        var file = await _client.GetByteArrayAsync(found.GetProperty("_data").GetString());
        Assert.Equal(File.ReadAllBytes(Path.Combine(ContentFolder, "sound", "voice", "v-goat.ogg")), file);
        await Drain(robot);
    }

    [Theory]
    [InlineData("no-such-word.mp3")]
    [InlineData("main.lua")]
    [InlineData("..%2Fscripts%2Fmain.lua")]
    [InlineData("..%2Fsound%2Fvoice%2Fv-goat.ogg")]
    [InlineData("")]
    public async Task NothingElseIsHandedOut(string key)
    {
        // GetStringAsync throws on an error status, so a failed lookup still answers with success
        // and puts its 404 in the body. The direct fetch has a real 404.
        Assert.Equal("404", (await Lookup(key)).GetProperty("code").GetString());
        var fetched = await _client.GetAsync($"http://127.0.0.1:{Server.Port}/media/{key}");
        Assert.Equal(System.Net.HttpStatusCode.NotFound, fetched.StatusCode);
    }

    private async Task<JsonElement> Lookup(string key) =>
        JsonDocument.Parse(await _client.GetStringAsync($"http://127.0.0.1:{Server.Port}/resouce/url/1/{key}")).RootElement;
}
