using System.Security.Cryptography;

namespace Tavi.Services.Cloud;

/// <summary>Hands out the content that the build has packed. The version grows whenever the list of files has become another one.</summary>
sealed class ContentFiles
{
    /// <summary>The name under which the list of files is asked for.</summary>
    const string List = "1c0aa101-5bdd-45ae-999e-deafc77d1d28";

    static readonly string[] Languages = ["ja_jp", "en_us"];

    readonly string packs;

    public ContentFiles(string packs, Database database, Configuration configuration)
    {
        this.packs = Path.GetFullPath(packs);
        if (configuration.ResourceVersion != 0 || !File.Exists(Path.Combine(this.packs, List)))
            return;
        var print = Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(Path.Combine(this.packs, List))));
        var version = int.Parse(database.GetSetting("content version") ?? "0");
        if (database.GetSetting("content") != print)
        {
            database.SetSetting("content", print);
            database.SetSetting("content version", $"{++version}");
        }
        configuration.ResourceVersion = version;
    }

    public void Map(WebApplication app) =>
        app.MapGet("/content/gl/{version:int}/{platform}/{language}/{name}", (string language, string name) =>
            // Only names of the folder itself: nothing leads out of it.
            Languages.Contains(language) && Guid.TryParseExact(name, "D", out var id)
                && Path.Combine(packs, id.ToString()) is var file && File.Exists(file)
                ? Results.File(file, "application/octet-stream") : Results.NotFound());
}
