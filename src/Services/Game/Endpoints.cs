using System.Text.Json;

namespace Tavi.Services.Game;

/// <summary>Answers a signed-in user with what stands in the reply's "data".</summary>
delegate object? Answer(string user, JsonElement request);

/// <param name="IsSigned">Only requests with a valid signature are taken.</param>
/// <param name="SignsAnswer">The answer proves that it is the server's.</param>
sealed record Endpoint(Answer Answer, bool IsSigned, bool SignsAnswer);

/// <summary>All that the game server answers, by path.</summary>
sealed class Endpoints
{
    readonly Dictionary<string, Endpoint> all = [];

    public void Add(string path, Answer answer, bool isSigned = false, bool signsAnswer = false) =>
        all.Add(path, new Endpoint(answer, isSigned, signsAnswer));

    public Endpoint? Find(string path) => all.GetValueOrDefault(path);
}
