using System.Text.Json;

namespace Tavi.Online;

/// <summary>Tells the server how the player's coins and items have changed.</summary>
public sealed class InventoryLogController(WebAccessor webAccessor) : ApiController(webAccessor, "inventory")
{
    /// <param name="ItemCount">How much it has changed; never negative.</param>
    /// <param name="AfterThat">How many there were then.</param>
    /// <param name="Comment">Why and when, as JSON.</param>
    public sealed record FluctuationItem(string SequenceID, int ItemID, int ItemCount, string AfterThat, bool IsUpper, string Comment);

    public void FluctuationItems(Action<bool> action, IReadOnlyList<FluctuationItem> consumeItems) =>
        Ask<JsonElement>("fluctuationitems", new { Platform = URLConfig.PlatformNumber, FluctuationItems = consumeItems },
            reply => action(reply is { IsSuccess: true }), isSigned: true);

    /// <param name="action">Told the last change that the server knows; none when it knows of none.</param>
    public void GetLastSequenceID(Action<bool, string?> action) => AskText("getlastsequenceid", action);
}
