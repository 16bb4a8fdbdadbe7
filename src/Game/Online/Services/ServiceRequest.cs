using System.Diagnostics;
using System.Text;
using System.Text.Json;
using Tavi.Framework;

namespace Tavi.Online;

/// <summary>Short questions to the services beside the game server. Each is answered once, in a later frame.</summary>
static class ServiceRequest
{
    /// <summary>After so long without a sign nothing comes any more.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(8);

    /// <param name="credential">Proves who asks.</param>
    /// <param name="answered">Gets the request as it has ended; it is released afterwards.</param>
    /// <param name="longest">How long a large body may be under way; none for short questions.</param>
    /// <param name="version">It shall only change what has this version.</param>
    public static void Send(string method, string path, object? body, Action<WebRequest> answered, string? credential = null,
        CancellationToken stop = default, TimeSpan? longest = null, string? version = null)
    {
        RoutineManager.Instance.StartIE(Run());

        IEnumerator<Wait> Run()
        {
            using var request = Make(method, path, body, credential, longest, version);
            request.Send();
            var (since, received) = (Stopwatch.GetTimestamp(), 0L);
            while (!request.IsDone)
            {
                if (request.BytesReceived > received)
                    (since, received) = (Stopwatch.GetTimestamp(), request.BytesReceived);
                // Nothing is heard while a body is on its way there.
                if (stop.IsCancellationRequested || body is null && Stopwatch.GetElapsedTime(since) > LongestSilence)
                    request.Abort();
                yield return Wait.Frame;
            }
            if (request.HasFailed)
                Log.Warning($"{path}: {(request.IsNetworkError ? request.Problem : request.StatusCode)}");
            answered(request);
        }
    }

    public static WebRequest Make(
        string method, string path, object? body, string? credential, TimeSpan? longest = null, string? version = null)
    {
        var content = body is null ? null : body as byte[] ?? JsonSerializer.SerializeToUtf8Bytes(body);
        // Without servers there is no address, and the request ends like any that has found no way.
        var request = new WebRequest(method, URLConfig.Host.Length > 0 ? URLConfig.Host + path : "", content)
        {
            LongestTime = longest ?? LongestSilence
        };
        // What a save holds as a moment is one of this device's clock.
        request.SetHeader("Date", $"{World.Current.DeviceTime.GetUtcNow():R}");
        if (credential is not null)
            request.SetHeader("Authorization", $"Bearer {credential}");
        if (version is not null)
            request.SetHeader("If-Match", $"\"{version}\"");
        return request;
    }

    /// <summary>The answer as a record; none when it was refused or cannot be read.</summary>
    public static T? Read<T>(this WebRequest request) where T : class =>
        !request.HasFailed && SafeJsonConverter.DeserializeObject<T>(out var result, Encoding.UTF8.GetString(request.Body.Span))
            ? result
            : null;
}
