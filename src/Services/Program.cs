using Tavi.Services;

// The services alone, for several games at once: each game is told the address by TAVI_SERVICES.
var (data, packs) = (Environment.GetEnvironmentVariable("TAVI_SERVICES_DATA") ?? Path.Combine("out", "services"), Environment.GetEnvironmentVariable("TAVI_PACKS") ?? Path.Combine("out", "packs"));
await using var host = await ServiceHost.Start(new ServiceOptions(data, packs)
{
    Address = args.FirstOrDefault() ?? "http://127.0.0.1:5230",
    Log = static line => Console.Error.WriteLine(line)
});
Console.WriteLine($"The services answer at {host.Address}. Their data lies in {Path.GetFullPath(data)}.");
await host.WaitForEnd();
