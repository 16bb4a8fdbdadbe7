using Tavi.Drive;

if (args is not [var file, ..])
{
    Console.Error.WriteLine("""
        drive FILE [--show] [--real-time] [--out FOLDER] [--keep FOLDER]     plays a file, see docs/drive.md
        drive stages [FIRST LAST [TIMES]] [--careless]                       plays stages and tells how often they are won
        """);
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
if (file == "stages")
    return TryStages();
return journey.Run(file, File.ReadAllLines(file)) ? 0 : 1;

string? After(string option) => Array.IndexOf(args, option) is var at and > 0 && at + 1 < args.Length ? args[at + 1] : null;

int TryStages()
{
    var numbers = args.Skip(1).Select(static word => int.TryParse(word, out var number) ? number : 0)
        .Where(static number => number > 0).ToArray();
    var (first, last, times) = numbers switch
    {
        [] => (1, 15, 20),
        [var only] => (only, only, 20),
        [var from, var to] => (from, to, 20),
        [var from, var to, var often, ..] => (from, to, often)
    };
    var trial = new StageTrial(journey);
    journey.Take("scene", "adventure");
    for (var stage = first; stage <= last; stage++)
        try
        {
            var (_, played, won, left, seconds) = trial.Play(stage, times, args.Contains("--careless"));
            Console.WriteLine($"stage {stage,3}  won {100 * won / played,3} %  {left,4:0.0} left  {seconds,4:0} s");
        }
        catch (StepFailed failed)
        {
            Console.WriteLine($"stage {stage,3}  {failed.Message}");
            return 1;
        }
    return 0;
}
