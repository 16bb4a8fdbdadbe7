namespace Tavi.Online;

/// <summary>One file of several that are downloaded together.</summary>
public sealed class FileRequest(string url, Action<RequestResult> downloaded, long size = int.MaxValue)
{
    public string Url => url;

    /// <summary>It fails when more bytes come.</summary>
    public long Size => size;

    /// <summary>Told when the file has come, or failed to.</summary>
    public Action<RequestResult> Downloaded => downloaded;

    internal WebRequest? Running { get; set; }

    internal RequestResult? Result { get; set; }
}
