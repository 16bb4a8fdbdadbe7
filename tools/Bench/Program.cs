using System.Globalization;
using Tavi.Bench;
using Tavi.Engine;

// A new measurement is a new line here: a name, and a function that gives its figures.
(string Name, Func<IEnumerable<(string Name, double Value)>> Run)[] benches =
[
    ("frame", FrameBench.Run),
    ("copy", CopyBench.Run),
    ("board", BoardBench.Run),
    ("adventure", AdventureBench.Run),
    ("save", SaveBench.Run),
    ("transfer", TransferBench.Run)
];

Log.Written += (level, text, cause) =>
{
    if (level != LogLevel.Info)
        Console.Error.WriteLine($"{text} {cause}");
};
foreach (var (name, run) in benches)
    if (args.Length == 0 || args.Contains(name))
        foreach (var (figure, value) in run())
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{figure} {value:0.###}"));
