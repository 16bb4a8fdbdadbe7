using System.Text.Json;

namespace Tavi.Services.Game;

/// <summary>Every change of a player's belongings, in order and each one once.</summary>
sealed class Ledger(Database database)
{
    public void AddTo(Action<string, GameServer.Answer, bool, bool> add)
    {
        add("vc/consumemoney", (user, request) => Take(user, "coins", request.GetProperty("ConsumeItems")), true, false);
        add("vc/getlastsequenceid", (user, _) => Last(user, "coins"), false, false);
        add("inventory/fluctuationitems", (user, request) => Take(user, "items", request.GetProperty("FluctuationItems")), true, false);
        add("inventory/getlastsequenceid", (user, _) => Last(user, "items"), false, false);
    }

    object? Take(string user, string kind, JsonElement changes)
    {
        foreach (var change in changes.EnumerateArray())
            database.Run($"INSERT OR IGNORE INTO ledger (user, kind, sequence, entry) VALUES ({user}, {kind}, {GameServer.Text(change, "SequenceID")}, {change.GetRawText()})");
        return null;
    }

    object? Last(string user, string kind) => database.ReadOne($"SELECT sequence FROM ledger WHERE user = {user} AND kind = {kind} ORDER BY number DESC LIMIT 1");
}
