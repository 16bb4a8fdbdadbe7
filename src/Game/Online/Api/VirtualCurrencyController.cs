using System.Text.Json;

namespace Tavi.Online;

/// <summary>Tells the server of bought coins that were spent.</summary>
public sealed class VirtualCurrencyController(WebAccessor webAccessor) : ApiController(webAccessor, "vc")
{
    /// <param name="Comment">For what and when, as JSON.</param>
    public sealed record ConsumeItem(string SequenceID, string ConsumeMoney, string Comment);

    public void CreditorMoney(Action<bool> action, IReadOnlyList<ConsumeItem> ConsumeItems) =>
        Ask<JsonElement>("consumemoney", new { Platform = URLConfig.PlatformNumber, ConsumeItems },
            reply => action(reply is { IsSuccess: true }), isSigned: true);

    /// <param name="action">Told the last change that the server knows; none when it knows of none.</param>
    public void GetLastSequenceID(Action<bool, string?> action) => AskText("getlastsequenceid", action);
}
