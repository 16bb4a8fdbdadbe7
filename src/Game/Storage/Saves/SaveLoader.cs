namespace Tavi.Storage;

/// <summary>
/// Keeps the last three versions of a document on disk, the newest as number 0, and reads the newest that is sound. A save that fails, or a
/// crash in the midst of one, costs none of them.
/// </summary>
/// <param name="savePath">The name of the files without their number.</param>
public sealed class SaveLoader(string savePath, byte[] password)
{
    const int GenerationCount = 3, MostAside = 12;

    /// <summary>How an operation ended. The numbers are shown to players.</summary>
    public enum ResultType
    {
        Success = 0,
        Cancel = 1,

        /// <summary>The file system refused, or a file is all but empty.</summary>
        Unknown = 2,

        Progressing = 3,

        /// <summary>It is some other file.</summary>
        SignatureError = 4,

        /// <summary>The file is damaged, or was written with other keys.</summary>
        CorruptionError = 5,

        /// <summary>There is no save at all. Only then may a new one begin.</summary>
        NotFindFile = 6,

        NoDataError = 7,

        /// <summary>The file is sound, but this program does not know what to do with the document.</summary>
        LoadError = 8,

        SaveError = 9,
        SaveDataParameterError = 10
    }

    /// <summary>Write and take saves that people can read. For developers only: nothing protects them.</summary>
    public bool IsDebug { get; set; }

    /// <summary>The last load met a save that somebody else had open. It may hold more than any copy elsewhere.</summary>
    public bool IsLocked { get; private set; }

    public ResultType Save(byte[] document)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(savePath)!);
            using var format = new SaveFormat(password);
            var file = IsDebug ? SaveFormat.EncodePlain(document) : format.Encode(document);
            SafeFile.Write(Generation(0), stream => stream.Write(file), makeRoom: ShiftGenerations);
            return ResultType.Success;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("The game could not be saved", failure);
            return ResultType.Unknown;
        }
    }

    /// <summary>Hands over the newest document that is sound and is taken.</summary>
    /// <param name="take">Answers whether it takes a document; one that it cannot read may also throw.</param>
    public ResultType Load(Func<byte[], bool> take)
    {
        var result = ResultType.NotFindFile;
        IsLocked = false;
        using var format = new SaveFormat(password);
        for (var generation = 0; generation < GenerationCount; generation++)
        {
            if (!File.Exists(Generation(generation)))
                continue;
            if (ReadFile(Generation(generation)) is not { } file)
            {
                // The one before must not be played on in its place: it would soon be written over.
                IsLocked = true;
                return ResultType.Unknown;
            }
            var found = Read(Generation(generation), file, format, take);
            if (found == ResultType.Success)
                return found;
            Log.Warning($"Save {generation} cannot be used: {found}");
            if (result is ResultType.NotFindFile or ResultType.Unknown)
                result = found;
        }
        return result;
    }

    /// <summary>Makes way for a new game. The files stay, under names that no save takes. False when they cannot be moved.</summary>
    public bool SetAside() => TryKeep(() =>
    {
        var name = NameAside();
        for (var i = 0; i < GenerationCount; i++)
            if (File.Exists(Generation(i)))
                File.Move(Generation(i), name + i);
    });

    /// <summary>Writes a document beside the saves, under such a name. False when that is not possible.</summary>
    public bool KeepAside(byte[] document) => TryKeep(() =>
    {
        using var format = new SaveFormat(password);
        var file = format.Encode(document);
        SafeFile.Write(NameAside() + "0", stream => stream.Write(file));
    });

    /// <summary>The latest ones are kept; their names tell the order.</summary>
    bool TryKeep(Action keep)
    {
        try
        {
            keep();
            foreach (var old in Directory.GetFiles(Path.GetDirectoryName(savePath)!, Path.GetFileName(savePath) + "-*")
                .Order().SkipLast(MostAside))
                SafeFile.TryDelete(old);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("The old saves cannot be kept aside", failure);
            return false;
        }
    }

    string NameAside() => $"{savePath}-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}-";

    /// <summary>None when the file system refuses it.</summary>
    static byte[]? ReadFile(string path)
    {
        try
        {
            return SafeFile.Read(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be read", failure);
            return null;
        }
    }

    ResultType Read(string path, byte[] file, SaveFormat format, Func<byte[], bool> take)
    {
        try
        {
            var result = format.Decode(file, IsDebug, out var document);
            return result != ResultType.Success || take(document) ? result : ResultType.LoadError;
        }
        catch (Exception failure)
        {
            Log.Error($"The document in {path} cannot be read", failure);
            return ResultType.LoadError;
        }
    }

    string Generation(int number) => savePath + number;

    void ShiftGenerations()
    {
        for (var i = GenerationCount - 2; i >= 0; i--)
            if (File.Exists(Generation(i)))
                SafeFile.Move(Generation(i), Generation(i + 1));
    }
}
