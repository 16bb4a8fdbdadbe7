using System.Collections.Concurrent;

namespace Tavi.Services;

/// <summary>Makes answers go wrong, so that a test can see what the game does then.</summary>
public sealed class Faults
{
    readonly ConcurrentDictionary<string, (Fault Fault, int Times)> expected = [];

    /// <param name="Status">Answers with this code instead of working.</param>
    /// <param name="Delay">Waits before it works.</param>
    /// <param name="Until">Waits for this, too.</param>
    /// <param name="IsAltered">Works, but somebody on the way changes the answer.</param>
    /// <param name="LosesAnswer">Works, but the answer never arrives.</param>
    /// <param name="Body">Answers with this text instead of working.</param>
    /// <param name="BreaksOff">Works, but the connection is lost in the middle of the answer.</param>
    /// <param name="GetsStuck">Works, but nothing follows after the first half of the answer.</param>
    public sealed record Fault(
        int Status = 0, TimeSpan Delay = default, bool LosesAnswer = false,
        string? Body = null, bool BreaksOff = false, bool GetsStuck = false,
        Task? Until = null, bool IsAltered = false);

    /// <summary>Told of each request, by its method and path, whatever becomes of it.</summary>
    public event Action<string>? Asked;

    /// <summary>Every question is taken, and none is answered.</summary>
    public bool IsSilent { get; set; }

    /// <summary>
    /// The next requests to a path go wrong. It may begin with a method, as in "PUT /saves/1"; with a star at its end it stands for all
    /// that begin like it.
    /// </summary>
    public void Expect(string path, Fault fault, int times = 1) => expected[path] = (fault, times);

    /// <summary>From now on nothing goes wrong.</summary>
    public void Clear()
    {
        expected.Clear();
        IsSilent = false;
    }

    internal async Task Meet(HttpContext context, RequestDelegate next)
    {
        Asked?.Invoke($"{context.Request.Method} {context.Request.Path}");
        if (IsSilent)
            await Task.Delay(Timeout.InfiniteTimeSpan, context.RequestAborted);
        if (Take(context.Request) is not { } fault)
        {
            await next(context);
            return;
        }
        await Task.Delay(fault.Delay, context.RequestAborted);
        await (fault.Until ?? Task.CompletedTask);
        if (fault.Body is not null)
            await context.Response.WriteAsync(fault.Body);
        else if (fault.Status != 0)
            context.Response.StatusCode = fault.Status;
        else if (fault.LosesAnswer)
        {
            context.Response.Body = new MemoryStream();
            await next(context);
            context.Abort();
        }
        else if (fault.BreaksOff || fault.GetsStuck || fault.IsAltered)
        {
            var (answer, whole) = (context.Response.Body, new MemoryStream());
            context.Response.Body = whole;
            await next(context);
            context.Response.ContentLength = whole.Length;
            if (fault.IsAltered)
            {
                whole.GetBuffer()[whole.Length / 2] ^= 1;
                await answer.WriteAsync(whole.GetBuffer().AsMemory(0, (int)whole.Length));
                return;
            }
            await answer.WriteAsync(whole.GetBuffer().AsMemory(0, (int)whole.Length / 2));
            await answer.FlushAsync();
            await Task.Delay(fault.GetsStuck ? Timeout.InfiniteTimeSpan : TimeSpan.FromMilliseconds(50), context.RequestAborted);
            context.Abort();
        }
        else
            await next(context);
    }

    Fault? Take(HttpRequest request)
    {
        var path = expected.Keys.FirstOrDefault(path =>
        {
            var asked = path.StartsWith('/') ? $"{request.Path}" : $"{request.Method} {request.Path}";
            return path.EndsWith('*') ? asked.StartsWith(path[..^1], StringComparison.Ordinal) : path == asked;
        });
        if (path is null || !expected.TryGetValue(path, out var found))
            return null;
        if (found.Times > 1)
            expected[path] = found with { Times = found.Times - 1 };
        else
            expected.TryRemove(path, out _);
        return found.Fault;
    }
}
