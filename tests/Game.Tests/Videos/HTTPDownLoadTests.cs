/*
 * Checks that a download gives up when the server stops sending in the middle of a file, using a
 * bare TCP listener in place of a web server.
 */
using System.Net;
using System.Net.Sockets;

namespace Lantern.Game.Tests;

public class HTTPDownLoadTests
{
    [Fact]
    public async Task AServerThatFallsSilentWithinAFileEndsTheFetch()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var file = Path.GetTempFileName();
        var fetch = new HTTPDownLoad($"http://{server.LocalEndpoint}/", file, timeout: 500);
        // Not awaited here, because the listener below must first accept the connection.
        var work = fetch.DownLoad();
        using var client = await server.AcceptTcpClientAsync();
        // Promises 100 bytes and sends four. The connection stays open, so the timeout of 500 has
        // to end the fetch.
        await client.GetStream().WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf"u8.ToArray());
        await work;
        File.Delete(file);
        Assert.Equal(HTTPDownLoad.Failed, fetch.Status);
    }
}
