/*
 * Downloads from a small server in the same process while stepping a world, and times each step.
 * One round sends all requests at once and gives its longest frame; the first round is dropped and
 * the median of the other five is reported. The server gives every request the same 40,000,000
 * bytes.
 */
using System.Net;
using System.Net.Sockets;
using Tavi.Engine;
using WebRequest = Tavi.Engine.WebRequest;

namespace Tavi.Bench;

/// <summary>What eight transfers at once cost the frames they run beside: the dearest frame, since one is enough to be seen.</summary>
static class TransferBench
{
    const int Transfers = 8, Bytes = 40_000_000, Rounds = 5;

    public static IEnumerable<(string, double)> Run()
    {
        var home = Directory.CreateTempSubdirectory("tavi-bench-").FullName;
        // Port 0 lets the system pick a free one, so the address can be read only after the start.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        _ = Task.Run(() => Serve(server));
        var address = $"http://{server.LocalEndpoint}/";
        using var world = new World { UsesThreads = true };
        // The first round warms up.
        var dearest = Enumerable.Range(0, Rounds + 1).Select(_ => Dearest(world, address, home)).Skip(1).ToList();
        // The list above has already run every round; left lazy, they would run after their folder
        // is gone.
        Directory.Delete(home, recursive: true);
        yield return ("transfer-ms", Timing.Median(dearest));
    }

    static double Dearest(World world, string address, string home)
    {
        // Each request has a file of its own, 0 to 7, and later rounds use the same names again.
        var requests = Enumerable.Range(0, Transfers)
            .Select(i => new WebRequest("GET", address) { Target = Path.Combine(home, $"{i}") }.Send()).ToList();
        var dearest = 0d;
        while (!requests.TrueForAll(static request => request.IsDone))
        {
            dearest = Math.Max(dearest, Timing.Measure(() => world.Step(1 / 60f), 1).Milliseconds);
            // Outside the measurement, so the pause does not count as frame time.
            Thread.Sleep(1);
        }
        // A failed or short transfer would make the frames look cheaper than they are, so it ends
        // the benchmark.
        if (requests.Exists(static request => request.HasFailed || request.BytesReceived != Bytes))
            throw new IOException(requests.Find(static request => request.HasFailed)?.Problem ?? "A transfer is cut.");
        requests.ForEach(static request => request.Dispose());
        return dearest;
    }

    static async Task Serve(TcpListener server)
    {
        var piece = new byte[1 << 20];
        while (true)
        {
            var client = await server.AcceptTcpClientAsync();
            // A task for each client, so that one long answer does not hold up the others.
            _ = Task.Run(async () =>
            {
                using (client)
                {
                    var stream = client.GetStream();
                    var question = new byte[4096];
                    // Whatever a read brings counts as one request; zero bytes mean that the
                    // client has closed.
                    while (await stream.ReadAsync(question) > 0)
                    {
                        await stream.WriteAsync(System.Text.Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {Bytes}\r\n\r\n"));
                        // 38 full pieces leave 154,112 bytes for the last, after which the rest
                        // falls below zero and ends the loop.
                        for (var rest = Bytes; rest > 0; rest -= piece.Length)
                            await stream.WriteAsync(piece.AsMemory(0, Math.Min(rest, piece.Length)));
                    }
                }
            });
        }
    }
}
