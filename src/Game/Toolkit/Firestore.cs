using System.Text.Json;
using Tavi.Online;

namespace Tavi.Toolkit;

/// <summary>Small documents in the cloud: each is a set of named texts. A key opens only what was made with it.</summary>
public sealed class Firestore(string project, string database = "(default)")
{
    public static string FirestoreEndpoint => $"{URLConfig.Host}/documents/v1";

    public string EndPoint { get; } = $"{FirestoreEndpoint}/projects/{project}/databases/{database}";

    sealed record Document(Dictionary<string, JsonElement>? fields);

    /// <summary>Makes an empty document. False when there is one already.</summary>
    public void CreateDocument(string collectionID, string documentPath, string APIKey, Action<bool> result) =>
        Execute(
            $"{EndPoint}/documents/{Uri.EscapeDataString(collectionID)}"
                + $"?documentId={Uri.EscapeDataString(documentPath)}&key={Uri.EscapeDataString(APIKey)}",
            "{}", (code, _) => result(code == 200));

    /// <summary>Reads a document's fields; none when it is not there.</summary>
    public void Get(
        string collectionID, string documentPath, string APIKey, Action<bool, IReadOnlyDictionary<string, JsonElement>?> result) =>
        Execute(Address(collectionID, documentPath, APIKey), null, (code, text) =>
        {
            Document? document = null;
            var isRead = code == 200 && SafeJsonConverter.DeserializeObject(out document, text);
            result(isRead, document?.fields);
        });

    /// <summary>Puts a document with this one field in the place of the old one.</summary>
    public void Set(string collectionID, string documentPath, string APIKey, Action<bool> result, string key, string value) =>
        Execute(Address(collectionID, documentPath, APIKey),
            JsonSerializer.Serialize(new { fields = new Dictionary<string, object> { [key] = new { stringValue = value } } }),
            (code, _) => result(code == 200), isPatch: true);

    /// <param name="callback">Gets the answer's code, 0 when there was none, and what it says, nothing after a failure.</param>
    public static void Execute(string url, string? requestJSON, Action<long, string> callback, bool isPatch = false)
    {
        if (requestJSON is null)
            URIManager.Instance.GetAsync(url, Tell);
        else if (isPatch)
            URIManager.Instance.PatchAsyncJSON(url, Tell, requestJSON);
        else
            URIManager.Instance.PostAsyncJSON(url, Tell, requestJSON);

        void Tell(RequestResult ended) => callback(ended.WebRequest.StatusCode, ended.WebRequest.HasFailed ? "" : ended.WebRequest.Text);
    }

    string Address(string collectionID, string documentPath, string APIKey) =>
        $"{EndPoint}/documents/{Uri.EscapeDataString(collectionID)}/{Uri.EscapeDataString(documentPath)}"
            + $"?key={Uri.EscapeDataString(APIKey)}";
}
