/*
 * Answers requests to create, read and replace JSON texts in the documents table, where a person
 * and a place together name one row. Each route builds the place with Place, has Identities turn
 * the key into a person, and then runs a single statement through Database. Nothing is kept here
 * between requests.
 */
using System.Text.Json;

namespace Tavi.Services.Cloud;

/// <summary>Small documents, which only the person who made them reads and writes.</summary>
sealed class Documents(Database database, Identities people)
{
    const string Collection = "/documents/v1/projects/{project}/databases/{store}/documents/{collection}";

    public void Map(WebApplication app)
    {
        // Where the place is already taken, the insert leaves the row as it was and reports 0
        // changed rows, which becomes a conflict.
        app.MapPost(Collection, (string project, string store, string collection, string documentId, string key) =>
        {
            // Both spellings of a name end in one form: a/b from a query and a%2Fb from a path
            // both become a%2Fb, so the other routes find what is made here.
            var place = Place(project, store, collection, documentId);
            return people.WhoIs(key) is not { } person ? Results.Unauthorized()
                : database.Run($"INSERT OR IGNORE INTO documents VALUES ({person}, {place}, '{{}}')") == 1 ? Results.Json(new { })
                : Results.Conflict();
        });
        app.MapGet(Collection + "/{document}", (string project, string store, string collection, string document, string key) =>
        {
            var place = Place(project, store, collection, document);
            return people.WhoIs(key) is not { } person ? Results.Unauthorized()
                : database.ReadOne($"SELECT content FROM documents WHERE person = {person} AND place = {place}") is string content
                    ? Results.Text(content, "application/json")
                : Results.NotFound();
        });
        app.MapPatch(Collection + "/{document}", (
            string project, string store, string collection, string document, string key, JsonElement content) =>
        {
            // The body replaces the whole stored text, and makes the row if there was none.
            var (place, text) = (Place(project, store, collection, document), content.GetRawText());
            return people.WhoIs(key) is not { } person ? Results.Unauthorized()
                : database.Run($"INSERT OR REPLACE INTO documents VALUES ({person}, {place}, {text})") == 1 ? Results.Json(content)
                : Results.Conflict();
        });
    }

    /// <summary>A slash within a name comes as it is in a query, but still encoded in a path.</summary>
    static string Place(params string[] names) =>
        string.Join('/', names.Select(static name => Uri.EscapeDataString(name.Replace("%2F", "/", StringComparison.OrdinalIgnoreCase))));
}
