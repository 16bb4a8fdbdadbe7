/*
 * Changes the surroundings of the game: its seed, window, language, device, network, disk and data
 * files, and whether it runs at all. Most steps only set a switch or pass the call on to the
 * Machine or the World. Those whose setting belongs to a start set it first and then call
 * Machine.Begin. Switches such as the cut network or the full disk stay as they are until the
 * opposite step sets them back.
 */
using Tavi.Debugging;
using Tavi.Startup;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>What happens to the program, its files and its device.</summary>
sealed class ProgramSteps(Journey journey)
{
    Machine Machine => journey.Machine;

    [Step("seed NUMBER")]
    public void Deal(int seed) => Machine.Seed = seed;

    [Step("size WIDTH HEIGHT")]
    public void Resize(int width, int height) => journey.World.Screen.Resize(width, height);

    /// <summary>
    /// Only "ja" chooses Japanese; every other name gives English without a complaint.
    /// </summary>
    [Step("language NAME")]
    public void Speak(string name) => ParameterManager.Instance.SetLanguage(name == "ja" ? LanguageType.ja_jp : LanguageType.en_us);

    [Step("restart")]
    public void Restart() => Machine.Begin();

    [Step("kill")]
    public void Kill() => Machine.Kill();

    [Step("keep player FOLDER")]
    public void Keep(string folder) => Machine.Keep(folder);

    [Step("be player FOLDER")]
    public void BeginAs(string folder) => Machine.BeginAs(folder);

    [Step("device NAME")]
    public void TakeDevice(string name)
    {
        Machine.Device = name;
        Machine.Begin();
    }

    [Step("debug")]
    public void ToggleOverlay()
    {
        // A start is made only when debugging was off; later calls keep the running game and
        // merely flip the overlay.
        if (!Machine.IsDebug)
        {
            Machine.IsDebug = true;
            Machine.Begin();
        }
        // After a start the manager may not be there yet, and the next line needs it.
        journey.Until(static () => SystemManager.GetInstance()?.DebugManager is DebugManager, "there is no overlay");
        SystemManager.Instance.DebugManager.IsEnable ^= true;
    }

    [Step("network cut")]
    public void CutNetwork() => journey.World.Network.IsCut = true;

    [Step("network back")]
    public void MendNetwork() => journey.World.Network.IsCut = false;

    [Step("disk full")]
    public void FillDisk() => SafeFile.IsDiskFull = true;

    [Step("disk free")]
    public void FreeDisk() => SafeFile.IsDiskFull = false;

    [Step("lose FILES")]
    public void Lose(string files) => Array.ForEach(Find(files), File.Delete);

    [Step("damage FILES")]
    public void Damage(string files) => Array.ForEach(Find(files), static file => File.WriteAllText(file, "damaged"));

    /// <summary>
    /// Takes a file pattern and looks through all folders below the data folder. When nothing
    /// matches, the array is empty and the step passes without doing anything.
    /// </summary>
    string[] Find(string files) => Directory.GetFiles(journey.World.Folders.Data, files, SearchOption.AllDirectories);

    [Step("logged WORDS")]
    public void Expect(string words)
    {
        // Takes out every logged error that has the words, whatever their case, so one step
        // answers for all of them. It looks once and does not wait.
        if (journey.Errors.RemoveAll(error => error.Contains(words, StringComparison.OrdinalIgnoreCase)) == 0)
            throw new StepFailed("no such error was logged");
    }
}
