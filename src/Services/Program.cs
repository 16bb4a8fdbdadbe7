/*
 * Starts the services as a program of their own and waits until they are shut down. Data and packs
 * lie in the out folder beside Tavi.slnx, and the first argument can replace the default address.
 */
using Tavi.Services;

// The services alone, for several games at once: each is told the address by TAVI_SERVICES.
var project = new DirectoryInfo(Environment.CurrentDirectory);
while (project is not null && !File.Exists(Path.Combine(project.FullName, "Tavi.slnx")))
    project = project.Parent;
// If no parent folder holds Tavi.slnx, project is null and out is taken relative to the current
// folder.
var output = Path.Combine(project?.FullName ?? "", "out");
var options = new ServiceOptions(Path.Combine(output, "services"), Path.Combine(output, "packs"))
{
    Address = args.FirstOrDefault() ?? "http://127.0.0.1:5230",
    Log = static line => Console.Error.WriteLine(line)
};
// A port already in use, for example, arrives as an IOException and ends in exit code 1.
try
{
    await using var host = await ServiceHost.Start(options);
    Console.WriteLine($"The services answer. Their data lies in {options.Data}. Start games with TAVI_SERVICES={host.Entrance}");
    await host.WaitForEnd();
    return 0;
}
catch (Exception failure) when (failure is IOException or FormatException or InvalidOperationException)
{
    Console.Error.WriteLine($"There can be no services at {options.Address}: {failure.Message}");
    return 1;
}
