/*
 * Keeps a record of the coin and item changes that the game reports, and tells it the sequence id
 * recorded last. Both kinds share one table and the same two methods, and only the kind column,
 * "coins" or "items", keeps them apart.
 */
using System.Text.Json;

namespace Tavi.Services.Game;

/// <summary>Every change of a player's belongings, in order and each one once.</summary>
sealed class Ledger(Database database)
{
    public void AddTo(Endpoints endpoints)
    {
        endpoints.Add("vc/consumemoney", (user, request) => Take(user, "coins", request.GetProperty("ConsumeItems")), isSigned: true);
        endpoints.Add("vc/getlastsequenceid", (user, _) => Last(user, "coins"));
        endpoints.Add(
            "inventory/fluctuationitems", (user, request) => Take(user, "items", request.GetProperty("FluctuationItems")), isSigned: true);
        endpoints.Add("inventory/getlastsequenceid", (user, _) => Last(user, "items"));
    }

    object? Take(string user, string kind, JsonElement changes)
    {
        foreach (var change in changes.EnumerateArray())
        {
            var (sequence, entry) = (change.Text("SequenceID"), change.GetRawText());
            // OR IGNORE skips a row that would break a uniqueness constraint and goes on with the
            // next one, where a plain INSERT would fail.
            database.Run($"INSERT OR IGNORE INTO ledger (user, kind, sequence, entry) VALUES ({user}, {kind}, {sequence}, {entry})");
        }
        return null;
    }

    /// <summary>
    /// Sorts by number and not by sequence, which is a string that the game supplies.
    /// </summary>
    object? Last(string user, string kind) =>
        database.ReadOne($"SELECT sequence FROM ledger WHERE user = {user} AND kind = {kind} ORDER BY number DESC LIMIT 1");
}
