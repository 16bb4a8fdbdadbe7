using Tavi.Services;

// The services alone, for several games at once: each is told the address by TAVI_SERVICES.
var project = new DirectoryInfo(Environment.CurrentDirectory);
while (project is not null && !File.Exists(Path.Combine(project.FullName, "Tavi.slnx")))
    project = project.Parent;
var output = Path.Combine(project?.FullName ?? "", "out");
await using var host = await ServiceHost.Start(new ServiceOptions(Path.Combine(output, "services"), Path.Combine(output, "packs"))
{
    Address = args.FirstOrDefault() ?? "http://127.0.0.1:5230",
    Log = static line => Console.Error.WriteLine(line)
});
Console.WriteLine($"The services answer at {host.Address}. Their data lies in {Path.Combine(output, "services")}.");
await host.WaitForEnd();
