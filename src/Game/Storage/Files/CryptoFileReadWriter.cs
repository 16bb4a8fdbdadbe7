namespace Tavi.Storage;

/// <summary>Small encrypted files, written and read in one go.</summary>
public static class CryptoFileReadWriter
{
    const int SplitSize = 1024;

    public static void SyncFileWrite(string filePath, ReadOnlySpan<byte> bytes, CryptoType cryptoType, ReadOnlySpan<byte> key)
    {
        using var encrypted = new MemoryStream();
        using (var writer = new CryptoFileStreamWriter(encrypted, SplitSize, cryptoType, key))
            writer.Write(bytes);
        SafeFile.Write(filePath, encrypted.WriteTo);
    }

    /// <summary>The plain content; none when there is no such file.</summary>
    /// <exception cref="InvalidDataException">The file is damaged, or the key is another one.</exception>
    public static byte[]? SyncFileRead(string filePath, ReadOnlySpan<byte> key)
    {
        if (!File.Exists(filePath))
            return null;
        using var reader = new CryptoFileStreamReader(new MemoryStream(SafeFile.Read(filePath)), key);
        var bytes = new byte[reader.Length];
        reader.ReadExactly(bytes);
        return bytes;
    }
}
