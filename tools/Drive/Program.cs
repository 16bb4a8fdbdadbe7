using Tavi.Drive;

if (args is not [var file, ..])
{
    Console.Error.WriteLine("drive FILE [--show] [--real-time] [--out FOLDER] [--keep FOLDER]      see docs/drive.md");
    return 2;
}
using var journey = new Journey(new JourneyOptions
{
    Shows = args.Contains("--show"),
    IsRealTime = args.Contains("--real-time"),
    Pictures = After("--out") ?? "out/pictures",
    Home = After("--keep"),
    Tell = Console.WriteLine
});
return journey.Run(file, File.ReadAllLines(file)) ? 0 : 1;

string? After(string option) => Array.IndexOf(args, option) is var at and > 0 && at + 1 < args.Length ? args[at + 1] : null;
