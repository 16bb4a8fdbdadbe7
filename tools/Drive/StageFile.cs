using System.Text;

namespace Tavi.Drive;

/// <summary>A stage that is in no table: the game plays it as a test stage, under a number of its own.</summary>
sealed class StageFile(int number, string text) : IAssetSource
{
    /// <summary>The number of the first; those below are free for tests.</summary>
    public const int FirstNumber = 50_000;

    public string Name => "Stage";

    public IEnumerable<string> Files => [$"Puzzle/Stage/Test/std_t{number:D5}.stage"];

    public byte[] Read(string file) => Encoding.UTF8.GetBytes(text);

    public void Dispose() { }
}
