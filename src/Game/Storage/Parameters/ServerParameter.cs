namespace Tavi.Storage;

/// <summary>What the server wrote into the document. Loading one keeps the live part.</summary>
public sealed class ServerParameter
{
    [Saved] public bool IsMaintenance { get; private set; }
}
