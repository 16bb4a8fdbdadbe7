namespace Tavi.Online;

/// <summary>How a request has ended.</summary>
/// <param name="TempCachePath">Where the body of a download lies; empty for others. Whoever asked for it takes it away.</param>
public sealed record RequestResult(WebRequest WebRequest, string TempCachePath, SignResult SignResult)
{
    /// <summary>The server has answered with code 200.</summary>
    public bool IsSuccess => !WebRequest.HasFailed && WebRequest.StatusCode == 200;
}
