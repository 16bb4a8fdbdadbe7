/*
 * Checks how a web request ends: with a whole file, with a refusal from a server, or without an
 * answer. Local listeners and a temporary folder stand in for the network, so no outside server is
 * needed. Each test sends a request, lets Finish run the world until it is done, and then compares
 * status, error flags and content.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using WebRequest = Tavi.Engine.WebRequest;

namespace Tavi.Tests;

public sealed class WebRequestTests : WorldTest
{
    readonly Folder folder = new();

    [Fact]
    public void A_packaged_file_arrives_whole_and_in_pieces_that_the_receiver_can_hold()
    {
        var content = new byte[200_000];
        new Random(1).NextBytes(content);
        // The umlaut, ß and space are percent-encoded in AbsoluteUri, so the request must decode
        // the address to find the file.
        var file = folder["Größe 1.bin"];
        File.WriteAllBytes(file, content);
        // Makes the temporary folder the game's content folder, so the file counts as packaged.
        World.Folders = World.Folders with { Content = folder.Path };
        using var taken = new MemoryStream();
        using var request = new WebRequest("GET", new Uri(file).AbsoluteUri) { Receiver = piece => taken.Write(piece.Span) };

        Finish(request.Send());

        // Body is empty because the receiver took the pieces; BytesReceived still counts them.
        Assert.Equal((200, false, 1f, 200_000L, 0),
            (request.StatusCode, request.HasFailed, request.Progress, request.BytesReceived, request.Body.Length));
        Assert.Equal(content, taken.ToArray());
    }

    [Fact]
    public void A_refusal_can_be_read()
    {
        // Port 0 lets the system pick a free one, which LocalEndpoint then tells.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        _ = Task.Run(async () =>
        {
            using var client = await server.AcceptTcpClientAsync();
            await client.GetStream().ReadAtLeastAsync(new byte[4096], 1);
            await client.GetStream()
                .WriteAsync(Encoding.ASCII.GetBytes("HTTP/1.1 404 No\r\nContent-Length: 4\r\nConnection: close\r\n\r\ngone"));
        });
        using var request = new WebRequest("GET", $"http://{server.LocalEndpoint}/");

        Finish(request.Send());

        Assert.Equal((404, true, false, "gone"), (request.StatusCode, request.IsHttpError, request.IsNetworkError, request.Text));
    }

    [Theory]
    [InlineData("")]
    [InlineData("file:///no/such/file")]
    [InlineData("file:///etc/hosts")]
    [InlineData("silent")]
    [InlineData("late")]
    public void Without_an_answer_it_ends_as_a_network_error(string address)
    {
        // Listens but never accepts, so a client can connect and then waits for an answer that
        // does not come.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        // "late" must end by its limit of 0.05 seconds. "silent" has 60 seconds, so that it is
        // Abort that ends it and not the limit.
        using var request = new WebRequest("GET", address is "silent" or "late" ? $"http://{silent.LocalEndpoint}/" : address)
        {
            LongestTime = TimeSpan.FromSeconds(address == "late" ? 0.05 : 60)
        };
        request.Send();
        if (address == "silent")
            request.Abort();

        Finish(request);

        Assert.Equal((0, true, false), (request.StatusCode, request.IsNetworkError, request.IsHttpError));
    }

    void Finish(WebRequest request) => Until(() => request.IsDone);

    public override void Dispose()
    {
        folder.Dispose();
        base.Dispose();
    }
}
