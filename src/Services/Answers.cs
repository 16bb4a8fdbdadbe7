namespace Tavi.Services;

static class Answers
{
    /// <summary>
    /// Answers with what the handler returns. Given directly, such a handler would count as one that writes its answer itself.
    /// </summary>
    public static void Post(this WebApplication app, string path, Func<HttpContext, Task<IResult>> answer) =>
        app.MapPost(path, (Delegate)answer);

    /// <summary>What a request shows to prove who sends it.</summary>
    public static string? Credential(this HttpContext context) =>
        context.Request.Headers.Authorization.ToString().Split(' ') is ["Bearer", var credential] ? credential : null;
}
