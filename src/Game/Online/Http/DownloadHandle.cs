/*
 * Sums up a group of file requests anew at each UpdateProgress and, once all have a result, hands
 * the results over in the files' order.
 */
namespace Tavi.Online;

/// <summary>Files that are downloaded together.</summary>
public sealed class DownloadHandle
{
    readonly IReadOnlyList<FileRequest> files;
    readonly Action<IReadOnlyList<RequestResult>> finished;

    internal DownloadHandle(IReadOnlyList<FileRequest> files, Action<IReadOnlyList<RequestResult>> finished) =>
        (this.files, this.finished) = (files, finished);

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    public long DonwloadBytes { get; private set; }

    public bool IsEnd { get; private set; }

    internal void UpdateProgress()
    {
        var (done, progress, bytes) = (0, 0f, 0L);
        foreach (var file in files)
        {
            done += file.Result is null ? 0 : 1;
            // Files weigh the same whatever their size: of four, two with results and one half
            // done give 2.5 / 4 = 0.625.
            progress += file.Result is null ? file.Running?.Progress ?? 0 : 1;
            bytes += file.Running?.BytesReceived ?? 0;
        }
        (DonwloadBytes, Progress) = (bytes, files.Count == 0 ? 1 : progress / files.Count);
        if (done < files.Count)
            return;
        // Set before the callback, which thus sees it true; an empty list gets here on the first
        // call.
        IsEnd = true;
        finished([.. files.Select(static file => file.Result!)]);
    }
}
