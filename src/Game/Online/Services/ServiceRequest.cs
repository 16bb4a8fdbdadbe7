using System.Text;
using System.Text.Json;
using Tavi.Framework;

namespace Tavi.Online;

/// <summary>Short questions to the services beside the game server. Each is answered once, in a later frame.</summary>
static class ServiceRequest
{
    static readonly TimeSpan LongestTime = TimeSpan.FromSeconds(30);

    /// <param name="credential">Proves who asks.</param>
    /// <param name="answered">Gets the request as it has ended; it is released afterwards.</param>
    public static void Send(
        string method, string path, object? body, Action<WebRequest> answered, string? credential = null, CancellationToken stop = default)
    {
        RoutineManager.Instance.StartIE(Run());

        IEnumerator<Wait> Run()
        {
            var content = body is null ? null : body as byte[] ?? JsonSerializer.SerializeToUtf8Bytes(body);
            // Without servers there is no address, and the request ends like any that has found no way.
            using var request = new WebRequest(method, URLConfig.Host.Length > 0 ? URLConfig.Host + path : "", content)
            {
                LongestTime = LongestTime
            };
            if (credential is not null)
                request.SetHeader("Authorization", $"Bearer {credential}");
            request.Send();
            while (!request.IsDone)
            {
                if (stop.IsCancellationRequested)
                    request.Abort();
                yield return Wait.Frame;
            }
            if (request.HasFailed)
                Log.Warning($"{path}: {(request.IsNetworkError ? request.Problem : request.StatusCode)}");
            answered(request);
        }
    }

    /// <summary>The answer as a record; none when it was refused or cannot be read.</summary>
    public static T? Read<T>(this WebRequest request) where T : class =>
        !request.HasFailed && SafeJsonConverter.DeserializeObject<T>(out var result, Encoding.UTF8.GetString(request.Body.Span))
            ? result
            : null;
}
