using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tavi.Storage;

namespace Tavi.Download;

/// <summary>Files of downloaded content: what the server offers, or what this device holds.</summary>
public sealed class AssetBundleFileList
{
    /// <summary>The name under which the server hands the list out.</summary>
    public const string FileName = "1c0aa101-5bdd-45ae-999e-deafc77d1d28";

    const int Now = 4;

    public enum AssetType
    {
        /// <summary>A pack.</summary>
        AssetBundle = 0,

        /// <summary>Any other file, as a database.</summary>
        Other = 1
    }

    [JsonPropertyName("version")] public int Version { get; set; } = Now;

    /// <summary>The release of the game to which the server's list belongs.</summary>
    [JsonPropertyName("release"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)] public int Release { get; set; }

    [JsonPropertyName("fileList")] public List<FileData> FileList { get; set; } = [];

    /// <param name="Hash">
    /// The MD5 of the file as it lies on the device. It tells versions apart and finds what the disk has damaged.
    /// </param>
    /// <param name="Size">Bytes to fetch.</param>
    /// <param name="Check">The MD5 of the file as it travels, for games of earlier releases.</param>
    /// <param name="ScenarioNumber">The chapter from which on it is needed; no number means always.</param>
    /// <param name="Sha256">Proves the file as it travels.</param>
    public sealed record FileData(
        [property: JsonPropertyName("fileName")] string FileName,
        [property: JsonPropertyName("hash")] string Hash, [property: JsonPropertyName("size")] int Size,
        [property: JsonPropertyName("uncompressd")] bool Uncompressd, [property: JsonPropertyName("assetType")] AssetType AssetType,
        [property: JsonPropertyName("check")] string Check, [property: JsonPropertyName("scenarioNumber")] string ScenarioNumber,
        [property: JsonPropertyName("delete")] bool Delete = false, [property: JsonPropertyName("sha256")] string Sha256 = "");

    /// <summary>Adds a file, or replaces the one of the same name.</summary>
    public void AddData(FileData file)
    {
        var at = FileList.FindIndex(known => known.FileName == file.FileName);
        if (at < 0)
            FileList.Add(file);
        else
            FileList[at] = file;
    }

    /// <summary>Packs a file into the folder of the content server and puts it on the list.</summary>
    /// <param name="casefile">The one with which the story first needs it, counted from 0.</param>
    public void Pack(string source, string folder, string name, AssetType type, int casefile = 0)
    {
        var target = Path.Combine(folder, name);
        FilePacker.Pack(source, target);
        AddData(new FileData(name, CreateHash(source), (int)new FileInfo(target).Length, Uncompressd: true, type, CreateHash(target),
            casefile > 0 ? casefile.ToString(CultureInfo.InvariantCulture) : "", Sha256: CreateSha256(target)));
    }

    public void RemoveData(string fileName) => FileList.RemoveAll(file => file.FileName == fileName);

    public FileData? GetData(string fileName) => FileList.Find(file => file.FileName == fileName);

    public long GetTotalFileSize() => FileList.Sum(static file => (long)file.Size);

    /// <summary>The largest file first.</summary>
    public string ToJson()
    {
        FileList.Sort(static (a, b) => b.Size.CompareTo(a.Size));
        return JsonSerializer.Serialize(this);
    }

    /// <summary>An empty list for a text that holds none.</summary>
    public static AssetBundleFileList FromJson(string? json)
    {
        try
        {
            var list = json is { Length: > 0 } && json[0] == '{' ? JsonSerializer.Deserialize<AssetBundleFileList>(json) ?? new() : new();
            if (list.FileList is null
                || list.FileList.Exists(static file => file is not { FileName: not null, Hash: not null, Check: not null, Sha256: not null }
                    || !Enum.IsDefined(file.AssetType)))
                throw new JsonException("A file in it lacks something.");
            foreach (var file in list.FileList.Where(static file => !IsPlainName(file.FileName)).ToArray())
            {
                Log.Error($"\"{file.FileName}\" is no name for a content file");
                list.FileList.Remove(file);
            }
            return list;
        }
        catch (JsonException failure)
        {
            Log.Error("A list of content files is damaged", failure);
            return new();
        }
    }

    /// <summary>
    /// What the server offers, if whoever built this game has signed it, and for no earlier release. Otherwise none, and the log tells why.
    /// </summary>
    public static AssetBundleFileList? FromServer(string text)
    {
        if (SignedJson.Open(text, BuildKeys.Current.Publisher) is not { } json)
        {
            Log.Error("The server's list of downloads is refused: it is not signed by whoever built this game");
            return null;
        }
        var (list, own) = (FromJson(json), ParameterManager.Instance.MetaData.AppVersion);
        if (list.Release >= own)
            return list;
        Log.Error($"The server's list of downloads is refused: it belongs to release {list.Release}, and this is {own}");
        return null;
    }

    /// <summary>What has to be fetched for a chapter of the story, and what the server no longer knows.</summary>
    public static (AssetBundleFileList Wanted, List<string> Gone) MakeDiffFileList(
        AssetBundleFileList local, AssetBundleFileList server, int nowScenarioNumber)
    {
        var wanted = new AssetBundleFileList();
        foreach (var file in server.FileList)
            if (!(int.TryParse(file.ScenarioNumber, out var chapter) && chapter > nowScenarioNumber)
                && local.GetData(file.FileName)?.Hash != file.Hash)
                wanted.AddData(file);
        return (wanted, [.. local.FileList.Select(static file => file.FileName).Where(name => server.GetData(name) is null)]);
    }

    /// <summary>Names become paths: none may lead out of its folder.</summary>
    static bool IsPlainName(string name) =>
        name.Length > 0 && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_' or '.')
            && name.Trim('.').Length > 0;

    /// <summary>Whether a file is there and has this MD5. Call it beside the frames.</summary>
    public static bool CheckSum(string path, string hash)
    {
        try
        {
            return hash.Length == 0 ? File.Exists(path) : CreateHash(path) == hash;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public static string CreateHash(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    public static string CreateSha256(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(SHA256.HashData(file));
    }
}
