using System.Security.Cryptography;
using System.Text;

namespace Tavi.Storage;

/// <summary>UUIDs that the same name always leads to.</summary>
public static class UuidFunctions
{
    public static readonly Guid DNS = new("6ba7b810-9dad-11d1-80b4-00c04fd430c8");
    public static readonly Guid URL = new("6ba7b811-9dad-11d1-80b4-00c04fd430c8");
    public static readonly Guid ISOOid = new("6ba7b812-9dad-11d1-80b4-00c04fd430c8");

    const int Size = 16;

    /// <summary>
    /// The UUID of a name within a namespace. The two digests are the other way round than the standard has them: keys that are stored
    /// everywhere were made like this.
    /// </summary>
    public static Guid CreateUuid(Guid namespaceId, string name, UuidVersion version)
    {
        if (version == UuidVersion.V4)
            return Guid.NewGuid();
        var content = new byte[Size + Encoding.UTF8.GetByteCount(name)];
        namespaceId.TryWriteBytes(content, bigEndian: true, out _);
        Encoding.UTF8.GetBytes(name, content.AsSpan(Size));
        var uuid = (version == UuidVersion.V5 ? MD5.HashData(content) : SHA1.HashData(content)).AsSpan(0, Size);
        uuid[6] = (byte)(uuid[6] & 0x0F | (int)version << 4);
        uuid[8] = (byte)(uuid[8] & 0x3F | 0x80);
        return new Guid(uuid, bigEndian: true);
    }
}
