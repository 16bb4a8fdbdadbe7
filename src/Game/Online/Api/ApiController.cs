using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tavi.Online;

/// <summary>
/// What all parts of the game server have in common. A request tells who asks; when the server wants a sign-in first, that happens by
/// itself and the request goes out once more. Nothing is answered twice or never.
/// </summary>
public abstract class ApiController(WebAccessor webAccessor, string category)
{
    protected WebAccessor WebAccessor => webAccessor;

    /// <param name="members">What the request says besides who asks: written as one JSON object.</param>
    /// <param name="answered">Told the reply, whatever its status; none when no good answer came.</param>
    /// <param name="isSigned">The request proves its sender.</param>
    /// <param name="isVerified">Only an answer that proves to be the server's counts.</param>
    protected void Ask<T>(string action, object? members, Action<ResultJSON<T>?> answered, bool isSigned = false, bool isVerified = false)
    {
        Send(isRepeated: false);

        void Send(bool isRepeated)
        {
            var (url, json, token) = (URLConfig.RequestURL(category, action), Write(members), webAccessor.AccessToken);
            if (isSigned)
                URIManager.Instance.PostAsyncSignJSON(url, Take, json, webAccessor.Salt);
            else
                URIManager.Instance.PostAsyncJSON(url, Take, json);

            void Take(RequestResult result)
            {
                if (!result.IsSuccess)
                    answered(null);
                else if (result.SignResult.Verify(webAccessor.Salt))
                    answered(Read<T>(result.SignResult.JSONData));
                else if (Read<JsonElement>(result.WebRequest.Text) is not { } reply)
                    answered(null);
                else if (reply.IsUnauthorized && !isRepeated && webAccessor.IsSignIn && webAccessor.AccessToken != token)
                    // Another request has led to a new sign-in meanwhile.
                    Send(isRepeated: true);
                else if (reply.IsUnauthorized && !isRepeated)
                    // Once: a server that refuses a fresh sign-in will not change its mind.
                    webAccessor.Account.Auth(isSignedIn =>
                    {
                        if (isSignedIn)
                            Send(isRepeated: true);
                        else
                            answered(new ResultJSON<T>(reply.Status, reply.Message, default));
                    });
                else
                    answered(isVerified ? null : Read<T>(result.WebRequest.Text));
            }
        }
    }

    /// <summary>Asks for a text; anything else counts as none.</summary>
    protected void AskText(string action, Action<bool, string?> answered) => Ask<JsonElement>(action, null, reply =>
        answered(reply is { IsSuccess: true }, reply?.Data is { ValueKind: JsonValueKind.String } text ? text.GetString() : null));

    string Write(object? members)
    {
        var request = new JsonObject { ["FireBaseID"] = WebAccessor.FireBaseID, ["ProjectToken"] = webAccessor.AccessToken };
        if (members is not null && SafeJsonConverter.SerializeObject(out var json, members))
            foreach (var (name, value) in JsonNode.Parse(json)!.AsObject())
                request[name] = value?.DeepClone();
        return request.ToJsonString();
    }

    protected static ResultJSON<T>? Read<T>(string json) =>
        SafeJsonConverter.DeserializeObject<ResultJSON<T>>(out var reply, json) ? reply : null;
}
