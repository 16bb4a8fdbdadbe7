using System.Diagnostics;
using System.Text;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>
/// The game's way to every server. Requests wait in one line, some run at once, and each is answered exactly once, in a later frame. None
/// is sent while the servers rest or there is no network. Whoever asks decides what a failure means and whether to try again.
/// </summary>
public sealed class URIManager : Singleton<URIManager>
{
    readonly Queue<Waiting> wwwRequestQueue = [];
    readonly List<DownloadHandle> downloadHandles = [];
    WebRequestObject driver = null!;
    int running;

    /// <summary>Whether all changes that were sent since the line was last empty are answered; none when there were none.</summary>
    bool? isAnswered;

    sealed record Waiting(
        string Method, string URL, string? PostData, bool FileDownload, Action<RequestResult> OnFinished, FileRequest? File);

    /// <summary>How many requests run at once.</summary>
    public int MaxConnectionCount { get; set; } = 4;

    /// <summary>
    /// Seconds without a sign of the server after which a request is given up; 0 for never. Running requests follow a change.
    /// </summary>
    public int TimeOut { get; set; }

    static string DownloadFolder => Path.Combine(World.Current.Folders.Cache, "downloads");

    protected override void OnMade()
    {
        driver = MakeDriver<WebRequestObject>("URIManagerObject");
        try
        {
            // What an earlier run was downloading when it ended is nobody's any more.
            if (Directory.Exists(DownloadFolder))
                Directory.Delete(DownloadFolder, recursive: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning("The folder for downloads cannot be emptied", failure);
        }
    }

    public void GetAsync(string url, Action<RequestResult> callback) => Add(new Waiting("GET", url, null, false, callback, null));

    /// <summary>Downloads into a temporary file, which the caller takes away.</summary>
    public void GetFileAsync(string url, Action<RequestResult> callback) => Add(new Waiting("GET", url, null, true, callback, null));

    public void PostAsyncJSON(string url, Action<RequestResult> callback, string json) =>
        Add(new Waiting("POST", url, json, false, callback, null));

    public void PatchAsyncJSON(string url, Action<RequestResult> callback, string json) =>
        Add(new Waiting("PATCH", url, json, false, callback, null));

    public void PostAsyncSignJSON(string url, Action<RequestResult> callback, string json, string key) =>
        PostAsyncJSON(url, callback, SignResult.Sign(json, key));

    /// <summary>Downloads several files. Each tells its own listener, and the last one lets all of them be told of.</summary>
    public DownloadHandle GetFilesAsync(IReadOnlyList<FileRequest> fileRequests, Action<IReadOnlyList<RequestResult>> finished)
    {
        var handle = new DownloadHandle(fileRequests, finished);
        downloadHandles.Add(handle);
        foreach (var file in fileRequests)
            Add(new Waiting("GET", file.Url, null, true, file.Downloaded, file));
        driver.Enabled = true;
        return handle;
    }

    void Add(Waiting request)
    {
        wwwRequestQueue.Enqueue(request);
        driver.Enabled = true;
    }

    void UpdateRequest()
    {
        while (running < MaxConnectionCount && wwwRequestQueue.TryDequeue(out var next))
        {
            running++;
            driver.StartRoutine(Run(next));
        }
        for (var i = 0; i < downloadHandles.Count; i++)
        {
            downloadHandles[i].UpdateProgress();
            if (downloadHandles[i].IsEnd)
                downloadHandles.RemoveAt(i--);
        }
        if (running > 0 || wwwRequestQueue.Count > 0 || downloadHandles.Count > 0)
            return;
        driver.Enabled = false;
        if (isAnswered == true)
            Mark(false);
        isAnswered = null;
    }

    IEnumerator<Wait> Run(Waiting request)
    {
        var variables = SDKManager.Instance.Variables;
        if (variables.IsMaintenance)
            MessageDialogCreator.Maintenance();
        // Without an address nothing is sent, and the request ends like any that has found no way.
        var isRefused = variables.IsOffline;
        var path = request.FileDownload ? TemporaryFile() : "";
        // What follows may be secret.
        var address = request.URL.Split('?')[0];
        var body = request.PostData is null ? null : Encoding.UTF8.GetBytes(request.PostData);
        using var web = new WebRequest(request.Method, isRefused ? "" : request.URL, body) { Target = path.Length > 0 ? path : null };
        if (request.File is not null)
            request.File.Running = web;
        // Only what was posted may have changed something there.
        var isChange = !isRefused && request.PostData is not null;
        if (isChange)
            Mark(true);
        web.Send();
        var (since, received) = (Stopwatch.GetTimestamp(), 0L);
        while (!web.IsDone)
        {
            if (web.BytesReceived > received)
                (since, received) = (Stopwatch.GetTimestamp(), web.BytesReceived);
            if (TimeOut > 0 && Stopwatch.GetElapsedTime(since).TotalSeconds > TimeOut)
                web.Abort();
            yield return Wait.Frame;
        }
        if (isChange)
            isAnswered = isAnswered != false && !web.HasFailed;
        if (web.HasFailed && !isRefused)
            Log.Warning($"{address}: {(web.IsNetworkError ? web.Problem : web.StatusCode)}");
        var result = new RequestResult(web, path, new SignResult(web.StatusCode == 200 && path.Length == 0 ? web.Text : ""));
        running--;
        try
        {
            request.OnFinished(result);
        }
        catch (Exception failure)
        {
            Log.Error($"The answer of {address} could not be used", failure);
        }
        if (request.File is not null)
            request.File.Result = result;
    }

    /// <summary>The device remembers that an answer is missing.</summary>
    static void Mark(bool isSending)
    {
        var device = ParameterManager.Instance.LocalParameter;
        if (device.IsSendWebRequest == isSending)
            return;
        device.IsSendWebRequest = isSending;
        device.SaveInPlay();
    }

    /// <summary>Where no folder can be made, the download itself fails, and says so.</summary>
    static string TemporaryFile()
    {
        try
        {
            Directory.CreateDirectory(DownloadFolder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("There is no folder for downloads", failure);
        }
        return Path.Combine(DownloadFolder, Guid.NewGuid().ToString());
    }

    /// <summary>Runs only while there is something to do.</summary>
    sealed class WebRequestObject : Component
    {
        protected override void OnFrame() => Instance.UpdateRequest();
    }
}
