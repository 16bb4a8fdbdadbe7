using Tavi.Storage;

namespace Tavi.Online;

/// <summary>Where everything lies on the servers.</summary>
public static class URLConfig
{
    const string APIVersion = "v1", ResourcesDirectoryName = "gl", Platform = "Android";

    /// <summary>The number by which the server knows this kind of device.</summary>
    public const int PlatformNumber = 1;

    /// <summary>The servers' common address; empty when there are none, or none yet.</summary>
    public static string Host => Entrance[0].TrimEnd('/');

    /// <summary>What opens the player's account in the social network; it stands behind the address.</summary>
    public static string Password => Entrance is [_, var word] ? word : "";

    static string[] Entrance => SDKManager.OutsideWorld is { IsCompletedSuccessfully: true } address ? address.Result.Split('#') : [""];

    public static string RequestURL(string category, string action) => $"{Host}/{APIVersion}/{category}/{action}";

    /// <summary>A file of the downloaded content.</summary>
    public static string GetResourcesURL(int resourceVersion, string resourceName, LanguageType languageType) =>
        $"{Host}/content/{ResourcesDirectoryName}/{resourceVersion}/{Platform}/{languageType}/{resourceName}";

    /// <summary>Where the files that came with the program lie, with a slash at its end.</summary>
    public static string LocalResourcesEndpoint => new Uri(Path.GetFullPath(World.Current.Folders.Content)).AbsoluteUri.TrimEnd('/') + "/";

    public static string GetLocalResourcesURL(string resourceName) => LocalResourcesEndpoint + resourceName.Replace('\\', '/');

    /// <summary>A page for players, in their language.</summary>
    /// <param name="place">Where on the page to begin.</param>
    public static string PageURL(string page, string place = "") =>
        $"{Host}/{page}?language={ParameterManager.Instance.GetLanguage()}{(place.Length > 0 ? "#" + Uri.EscapeDataString(place) : "")}";

    /// <summary>One of the databases that hold the players' saves; none beyond their number.</summary>
    public static string? GetRealtimeDatabaseURL(int rdbZoneNumber, uint index) =>
        SDKManager.Instance.Variables.GetDBNum(rdbZoneNumber) > index ? $"{Host}/saves/{rdbZoneNumber}/{index}" : null;

    /// <summary>Where a newer version of the game can be had.</summary>
    public static string MarketURL() =>
        ParameterManager.Instance.VariableDataBase.GetBuildInValue("VARIABLE_APP_UPDATE_URL_ANDROID") is { } page
            ? page is ['/', .. var own] ? PageURL(own.Split('#')[0], own.Split('#').ElementAtOrDefault(1) ?? "") : page
            : "";
}
