using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>The news.</summary>
public sealed class InformationController(WebAccessor webAccessor) : ApiController(webAccessor, "information")
{
    /// <param name="URL">A page that tells more; empty without one.</param>
    /// <param name="StartSchedule">UTC, in the form of <see cref="TimeUtility.FORMAT"/>.</param>
    public sealed record InformationData(string ID, string TitleText, string SummaryText, string URL, string ImageID, string StartSchedule);

    public void GetList(Action<bool, List<InformationData>?> action) =>
        Ask<List<InformationData>>(
            "get", new { Platform = URLConfig.PlatformNumber, Language = (int)ParameterManager.Instance.GetLanguage() },
            reply => action(reply is { IsSuccess: true, Data: not null }, reply?.Data?.ConvertAll(static news =>
                // A page of the server's own is named by its path.
                news.URL.StartsWith('/') ? news with { URL = URLConfig.Host + news.URL } : news)));
}
