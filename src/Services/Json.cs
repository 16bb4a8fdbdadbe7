using System.Text.Json;

namespace Tavi.Services;

static class Json
{
    /// <summary>Members keep the names that they have in the code, and none may be missing.</summary>
    public static readonly JsonSerializerOptions AsWritten =
        new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    public static string Text(this JsonElement request, string name) => request.GetProperty(name).GetString() ?? "";

    public static int Number(this JsonElement request, string name) => request.GetProperty(name).GetInt32();
}
