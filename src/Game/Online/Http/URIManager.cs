using System.Diagnostics;
using System.Text;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>
/// The game's way to every server. Requests wait in one line, some run at once, and each is answered exactly once, in a later frame. None
/// is sent while the servers rest or there is no network. Whoever asks decides what a failure means and whether to try again.
/// </summary>
public sealed class URIManager : Singleton<URIManager>
{
    Queue<Waiting> wwwRequestQueue = [];
    readonly List<DownloadHandle> downloadHandles = [];
    WebRequestObject driver = null!;
    int running;

    /// <summary>Whether all changes that were sent since the line was last empty are answered; none when there were none.</summary>
    bool? isAnswered;

    sealed record Waiting(string Method, string URL, Action<RequestResult> OnFinished)
    {
        public int Group { get; init; }
        public byte[]? PostData { get; init; }
        public string ContentType { get; init; } = "application/json";
        public bool FileDownload { get; init; }
        public FileRequest? File { get; init; }

        /// <summary>It reads a file that came with the program, for which nobody has to be online.</summary>
        public bool IsLocal { get; init; }
    }

    /// <summary>How many requests run at once.</summary>
    public int MaxConnectionCount { get; set; } = 4;

    /// <summary>
    /// Seconds after which a request is given up; 0 for never. A file that is coming may pause for twice that time. Running requests follow
    /// a change.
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

    public void GetAsync(string url, Action<RequestResult> callback, int group = 0) =>
        Add(new Waiting("GET", url, callback) { Group = group });

    /// <summary>Downloads into a temporary file, which the caller takes away.</summary>
    public void GetFileAsync(string url, Action<RequestResult> callback, int group = 0) =>
        Add(new Waiting("GET", url, callback) { Group = group, FileDownload = true });

    /// <summary>The same for a file that came with the program: see <see cref="URLConfig.GetLocalResourcesURL"/>.</summary>
    public void GetLocalFileAsync(string url, Action<RequestResult> callback, int group = 0) =>
        Add(new Waiting("GET", url, callback) { Group = group, FileDownload = true, IsLocal = true });

    public void PostAsyncJSON(string url, Action<RequestResult> callback, string json, int group = 0) =>
        Add(new Waiting("POST", url, callback) { Group = group, PostData = Encoding.UTF8.GetBytes(json) });

    public void PatchAsyncJSON(string url, Action<RequestResult> callback, string json, int group = 0) =>
        Add(new Waiting("PATCH", url, callback) { Group = group, PostData = Encoding.UTF8.GetBytes(json) });

    public void PostAsyncSignJSON(string url, Action<RequestResult> callback, string json, string key, int group = 0) =>
        PostAsyncJSON(url, callback, SignResult.Sign(json, key), group);

    /// <summary>Sends a form, a part for each field.</summary>
    public void PostAsync(string url, Action<RequestResult> callback, IReadOnlyDictionary<string, string> fields, int group = 0)
    {
        using var form = new MultipartFormDataContent();
        foreach (var (name, value) in fields)
            form.Add(new StringContent(value), name);
        using var body = new MemoryStream();
        form.CopyTo(body, null, default);
        Add(new Waiting("POST", url, callback) { Group = group, PostData = body.ToArray(), ContentType = $"{form.Headers.ContentType}" });
    }

    /// <summary>Forgets the requests of a group that still wait. They are not answered.</summary>
    public void CancelCommand(int group) => wwwRequestQueue = new(wwwRequestQueue.Where(request => request.Group != group));

    /// <summary>Downloads several files. Each tells its own listener, and the last one lets all of them be told of.</summary>
    public DownloadHandle GetFilesAsync(IReadOnlyList<FileRequest> fileRequests, Action<IReadOnlyList<RequestResult>> finished)
    {
        var handle = new DownloadHandle(fileRequests, finished);
        downloadHandles.Add(handle);
        foreach (var file in fileRequests)
            Add(new Waiting("GET", file.Url, file.Downloaded) { Group = int.MaxValue, FileDownload = true, File = file });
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
        if (variables.IsMaintenance && !request.IsLocal)
            SDKManager.Screen?.TellMaintenance();
        // Without an address nothing is sent, and the request ends like any that has found no way.
        var isRefused = variables.IsOffline && !request.IsLocal;
        var path = request.FileDownload ? TemporaryFile() : "";
        // What follows may be secret.
        var address = request.URL.Split('?')[0];
        using var web = new WebRequest(request.Method, isRefused ? "" : request.URL, request.PostData, request.ContentType)
        {
            Target = path.Length > 0 ? path : null, Largest = request.File?.Size ?? int.MaxValue
        };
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
            if (request.FileDownload && web.BytesReceived > received)
                (since, received) = (Stopwatch.GetTimestamp(), web.BytesReceived);
            // What has come of a file would have to come once more.
            var longest = received > 0 ? 2 * TimeOut : TimeOut;
            if (longest > 0 && Stopwatch.GetElapsedTime(since).TotalSeconds > longest)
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
