namespace Tavi.Services;

static class Answers
{
    /// <summary>Answers with what the handler returns. Given directly, such a handler would count as one that writes its answer itself.</summary>
    public static void Post(this WebApplication app, string path, Func<HttpContext, Task<IResult>> answer) => app.MapPost(path, (Delegate)answer);
}
