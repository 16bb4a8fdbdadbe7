using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Tavi.Engine;

/// <summary>
/// One request to a server, or for a file by a "file:" address. It runs beside the frames; all that is told of it changes at the beginning
/// of a frame only, and it is done when everything about it is final.
/// </summary>
public sealed class WebRequest : ILoad, IDisposable
{
    const int ChunkSize = 64 * 1024, LargestBody = 64 * 1024 * 1024;
    static readonly HttpClient Client = new(new SocketsHttpHandler { Proxy = new WayOut() }) { Timeout = Timeout.InfiniteTimeSpan };

    readonly World world = World.Current;
    readonly CancellationTokenSource stop = new();
    readonly HttpRequestMessage message;
    readonly MemoryStream body = new();
    long expected;
    string? text;

    /// <param name="method">Such as "GET".</param>
    public WebRequest(string method, string address, byte[]? content = null, string contentType = "application/json")
    {
        Address = address;
        message = new HttpRequestMessage(new HttpMethod(method), Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri : null);
        if (content is not null)
            message.Content = new ByteArrayContent(content) { Headers = { ContentType = MediaTypeHeaderValue.Parse(contentType) } };
    }

    public string Address { get; }

    /// <summary>Takes the body piece by piece, on the world's thread; without it the body is kept here.</summary>
    public Action<ReadOnlyMemory<byte>>? Receiver { get; init; }

    /// <summary>The body goes into this file, beside the frames, in place of being kept here.</summary>
    public string? Target { get; init; }

    /// <summary>A file fails when more bytes come.</summary>
    public long Largest { get; init; } = int.MaxValue;

    /// <summary>It gives up by itself when it takes longer.</summary>
    public TimeSpan LongestTime { init => stop.CancelAfter(value); }

    public bool IsDone { get; private set; }

    public bool HasFailed => IsDone && (IsNetworkError || IsHttpError);

    /// <summary>No answer came: no way out, no such host, given up.</summary>
    public bool IsNetworkError { get; private set; }

    /// <summary>The server has answered with a refusal. The body can still be read.</summary>
    public bool IsHttpError => StatusCode >= 400;

    /// <summary>The server's code; 0 without an answer.</summary>
    public int StatusCode { get; private set; }

    public long BytesReceived { get; private set; }

    public float Progress => IsDone ? 1 : expected > 0 ? Math.Min(0.99f, (float)BytesReceived / expected) : 0;

    public ReadOnlyMemory<byte> Body => body.GetBuffer().AsMemory(0, (int)body.Length);

    public string Text => text ??= Encoding.UTF8.GetString(Body.Span);

    /// <summary>Why there was no answer, for the log.</summary>
    public string Problem { get; private set; } = "";

    public void SetHeader(string name, string value) => message.Headers.TryAddWithoutValidation(name, value);

    public WebRequest Send()
    {
        if (message.RequestUri is not { } uri || world.Network.IsCut && !uri.IsFile)
            world.Post(() => End(0, message.RequestUri is null ? "There is no address." : "There is no network."));
        else
            world.Network.Begin(Task.Run(Run));
        return this;
    }

    /// <summary>
    /// Sends in place of <see cref="Send"/>, and holds everything up until the answer is there: for the program's end, after which no frame
    /// comes. Gives the server's code; 0 without an answer. The body can be read then.
    /// </summary>
    public int SendAtOnce(TimeSpan longest)
    {
        if (world.Network.IsCut || message.RequestUri is null)
            return 0;
        try
        {
            stop.CancelAfter(longest);
            using var answer = Client.Send(message, stop.Token);
            answer.Content.ReadAsStream(stop.Token).CopyTo(body);
            return (int)answer.StatusCode;
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException or OperationCanceledException)
        {
            Log.Warning($"{Address} has not answered at the end", failure);
            return 0;
        }
    }

    /// <summary>Gives up; it ends with a network error.</summary>
    public void Abort() => stop.Cancel();

    public void Dispose()
    {
        if (!IsDone)
            stop.Cancel();
        message.Dispose();
    }

    async Task Run()
    {
        var (code, problem) = (0, "");
        try
        {
            if (message.RequestUri!.IsFile)
            {
                // Servers name addresses, too, and have no business with the player's files, or with those of other machines.
                if (Path.GetRelativePath(world.Folders.Content, message.RequestUri.LocalPath) is var way
                    && (way.StartsWith("..", StringComparison.Ordinal) || Path.IsPathRooted(way)))
                    throw new UnauthorizedAccessException("The file did not come with the program.");
                await using var file = File.OpenRead(message.RequestUri.LocalPath);
                await Receive(file, file.Length);
                code = 200;
            }
            else
            {
                using var answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop.Token);
                await using var content = await answer.Content.ReadAsStreamAsync(stop.Token);
                await Receive(content, answer.Content.Headers.ContentLength ?? 0);
                code = (int)answer.StatusCode;
            }
        }
        catch (Exception failure)
        {
            problem = failure.Message;
        }
        world.Post(() => Finish(code, problem));
    }

    async Task Receive(Stream content, long length)
    {
        if (Target is not null)
        {
            await WriteFile(Target, content, length);
            return;
        }
        var buffer = new byte[ChunkSize];
        for (int got; (got = await content.ReadAsync(buffer, stop.Token)) > 0;)
        {
            // The next piece waits until this one has been taken: memory stays small, and nobody is called beside the frames.
            var taken = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            world.Post(() => Take(buffer.AsMemory(0, got), length, taken));
            await taken.Task.WaitAsync(stop.Token);
        }
    }

    async Task WriteFile(string path, Stream content, long length)
    {
        await using var file = File.Create(path);
        var buffer = new byte[16 * ChunkSize];
        var written = 0L;
        for (int got; (got = await content.ReadAsync(buffer, stop.Token)) > 0;)
        {
            written += got;
            if (written > Largest)
                throw new InvalidDataException("More comes than there should be.");
            await file.WriteAsync(buffer.AsMemory(0, got), stop.Token);
            var now = written;
            world.Post(() => (expected, BytesReceived) = (length, now));
        }
    }

    void Take(ReadOnlyMemory<byte> piece, long length, TaskCompletionSource taken)
    {
        try
        {
            expected = length;
            BytesReceived += piece.Length;
            if (Receiver is not null)
                Receiver(piece);
            else if (body.Length + piece.Length > LargestBody)
                throw new InvalidDataException("More comes than there should be.");
            else
                body.Write(piece.Span);
            taken.SetResult();
        }
        catch (Exception failure)
        {
            taken.SetException(failure);
        }
    }

    /// <summary>The system's proxy, but not for servers on this machine: it would get to see what proves the player.</summary>
    sealed class WayOut : IWebProxy
    {
        public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }

        public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }

    void End(int code, string problem) => (StatusCode, Problem, IsNetworkError, IsDone) = (code, problem, problem.Length > 0, true);

    void Finish(int code, string problem)
    {
        world.Network.End(isAnswered: problem.Length == 0);
        End(code, problem);
    }
}
