using System.Text.Json.Serialization;

namespace Tavi.Online;

/// <summary>Every answer of the game server: how it went, and what was asked for.</summary>
/// <param name="Status">200 well, 401 sign in first, 426 this game is too old; any other is a refusal.</param>
public sealed record ResultJSON<T>([property: JsonPropertyName("status")] int Status,
    [property: JsonPropertyName("message")] string? Message, [property: JsonPropertyName("data")] T? Data)
{
    public bool IsSuccess => Status == 200;

    public bool IsUnauthorized => Status == 401;

    public bool IsUpgrade => Status == 426;

    public bool IsError => Status is >= 500 and < 600;
}
