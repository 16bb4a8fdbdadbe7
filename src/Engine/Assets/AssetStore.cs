using System.Reflection;
using System.Text;

namespace Tavi.Engine;

/// <summary>
/// All content by its path, without regard to case or extension. Later sources cover earlier ones, unless those are of a higher version.
/// What has been read stays until its source is taken away. Any thread may load.
/// </summary>
public sealed class AssetStore : IDisposable
{
    /// <summary>So many assets can be built on each other; the stack holds some thousands.</summary>
    const int Deepest = 100;

    // One at a time reads, which may take long; whoever wants what is there already must not wait for that. Changes to the tables need
    // both locks, a look into them either.
    readonly Lock readLock = new(), tableLock = new();
    readonly Dictionary<string, List<Stored<string>>> files = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, List<Stored<SpriteIndex.Entry>>> sprites = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<(string Path, Type Kind), (object Asset, IAssetSource? Source)> read = new(new PathAndKind());
    readonly HashSet<(string, Type)> reading = new(new PathAndKind());
    readonly Dictionary<Type, Reader> readers = [];

    /// <summary>Where something lies: a file's path, or a picture's place on its page.</summary>
    readonly record struct Stored<T>(T Place, IAssetSource Source, int Version);

    /// <summary>Reads a file's content into an asset. What is wrong but bearable it adds to the mistakes.</summary>
    public delegate object? AssetReader(string path, string file, byte[] content, List<Mistake> mistakes);

    readonly record struct Reader(string[] Extensions, AssetReader Read);

    /// <param name="code">Where the classes live that content names, besides the engine's own.</param>
    public AssetStore(params IEnumerable<Assembly> code)
    {
        Types = new ContentTypes(code);
        Know<SceneObject>(
            (_, file, content, mistakes) => TemplateReader.Read(this, file, Encoding.UTF8.GetString(content), mistakes), ".tpl");
        Know<AnimatorAsset>(
            (path, file, content, mistakes) => AnimatorReader.Read(this, path, file, Encoding.UTF8.GetString(content), mistakes), ".anim");
        Know<Texture>(static (path, _, content, _) => Texture.FromFile(path, content), ".png", ".jpg");
        Know<Sound>(static (_, file, content, _) => new Sound(WithoutExtension(file), content), ".ogg", ".wav");
        Know<FontFace>(static (path, _, content, _) => new FontFace(path, content), ".ttf");
        Know<TextAsset>(static (path, _, content, _) => new TextAsset(path, content), ".txt", ".json", ".csv", ".lua", ".bytes");
    }

    public ContentTypes Types { get; }

    public Palette Palette { get; } = new();

    /// <summary>What is said of content that was read so far.</summary>
    public event Action<Mistake>? Complained;

    /// <summary>Teaches the store another kind of asset.</summary>
    public void Know<T>(AssetReader reader, params string[] extensions) => readers[typeof(T)] = new Reader(extensions, reader);

    // ---- sources

    /// <exception cref="InvalidDataException">The source's index of pictures is damaged; nothing of the source is taken.</exception>
    public void Mount(IAssetSource source, int version = 0)
    {
        var all = source.Files.ToList();
        List<SpriteIndex.Entry> pictures = all.Contains(SpriteIndex.File)
            ? [.. SpriteIndex.Read(Encoding.UTF8.GetString(source.Read(SpriteIndex.File)))]
            : [];
        var covered = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        lock (readLock)
            lock (tableLock)
            {
                foreach (var entry in pictures)
                    Add(sprites, entry.Path, entry);
                foreach (var file in all)
                {
                    if (file.EndsWith(".palette", StringComparison.OrdinalIgnoreCase))
                        Palette.Add(file, Encoding.UTF8.GetString(source.Read(file)), []);
                    Add(files, WithoutExtension(file), file);
                }
                foreach (var key in read.Keys)
                    if (covered.Contains(key.Path))
                        read.Remove(key);
            }

        void Add<T>(Dictionary<string, List<Stored<T>>> places, string path, T place)
        {
            if (!places.TryGetValue(path, out var known))
                places.Add(path, known = []);
            known.Insert(known.FindLastIndex(other => other.Version <= version) + 1, new Stored<T>(place, source, version));
            covered.Add(path);
        }
    }

    /// <summary>Takes a source away, with everything that was read from it. Whoever still uses that keeps it.</summary>
    public void Unmount(IAssetSource source)
    {
        lock (readLock)
            lock (tableLock)
            {
                foreach (var (path, known) in files)
                    if (known.RemoveAll(file => file.Source == source) > 0 && known.Count == 0)
                        files.Remove(path);
                foreach (var (path, known) in sprites)
                    if (known.RemoveAll(sprite => sprite.Source == source) > 0 && known.Count == 0)
                        sprites.Remove(path);
                foreach (var (key, asset) in read)
                    if (asset.Source == source)
                        read.Remove(key);
            }
        source.Dispose();
    }

    public IEnumerable<string> Paths
    {
        get
        {
            lock (tableLock)
                return [.. files.Keys, .. sprites.Keys];
        }
    }

    /// <summary>Nobody shows anything any more: the graphics device gets back what it held of the pictures.</summary>
    public void Dispose()
    {
        lock (readLock)
            lock (tableLock)
            {
                foreach (var (asset, _) in read.Values)
                    (asset as IDisposable)?.Dispose();
                read.Clear();
            }
    }

    // ---- loads

    /// <summary>Whether anything lies at a path.</summary>
    public bool Has(string path)
    {
        lock (tableLock)
            return sprites.ContainsKey(path) || files.ContainsKey(path);
    }

    /// <summary>Whether something that could be such an asset lies at a path.</summary>
    public bool Has<T>(string path) where T : class
    {
        lock (tableLock)
            return typeof(T) == typeof(Sprite) && sprites.ContainsKey(path) || FindFile(path, typeof(T)) is not null;
    }

    /// <summary>The asset at a path. A missing or unreadable one is reported, and nothing comes back.</summary>
    public T? Load<T>(string path) where T : class
    {
        var asset = (T?)Load(path, typeof(T), out var problem);
        if (problem is not null)
            Log.Error(problem);
        return asset;
    }

    /// <summary>Begins to load; never done before the call returns.</summary>
    public AssetLoad<T> LoadLater<T>(string path) where T : class => new(this, path);

    /// <summary>The kind of what lies at a path, for callers who do not say what they expect: a template before its animator.</summary>
    Type KindAt(string path)
    {
        if (sprites.ContainsKey(path))
            return typeof(Sprite);
        if (files.TryGetValue(path, out var known))
            foreach (var (kind, reader) in readers)
                if (known.Exists(file => reader.Extensions.Contains(Path.GetExtension(file.Place), StringComparer.OrdinalIgnoreCase)))
                    return kind == typeof(Texture) ? typeof(Sprite) : kind;
        return typeof(IAsset);
    }

    internal object? Load(string path, Type kind, out string? problem)
    {
        path = path.Trim('/');
        problem = null;
        lock (tableLock)
        {
            if (kind == typeof(object))
                kind = KindAt(path);
            if (read.TryGetValue((path, kind), out var known))
                return known.Asset;
        }
        lock (readLock)
        {
            if (read.TryGetValue((path, kind), out var meanwhile))
                return meanwhile.Asset;
            if (reading.Count == Deepest || !reading.Add((path, kind)))
            {
                problem = $"{path} is built on itself";
                return null;
            }
            try
            {
                var (asset, source) = kind == typeof(Sprite) ? ReadSprite(path) : ReadFile(path, kind);
                if (asset is null)
                    problem = $"there is no {NameOf(kind)} \"{path}\""
                        + ContentTypes.Closest(path, Paths.Where(other => other.Length - path.Length is > -3 and < 3));
                else
                    lock (tableLock)
                        read[(path, kind)] = (asset, source);
                return asset;
            }
            catch (Exception failure)
            {
                problem = $"{path} cannot be read: {failure.Message}";
                return null;
            }
            finally
            {
                reading.Remove((path, kind));
            }
        }
    }

    /// <summary>What another asset names. A missing picture shows a stand-in, so that the mistake can be seen.</summary>
    /// <param name="problem">Why it is one.</param>
    /// <exception cref="FormatException">There is nothing of that kind at the path.</exception>
    internal object LoadReferenced(string path, Type kind, out string? problem) =>
        Load(path, kind, out problem) ?? (kind == typeof(Sprite) ? StandIn.Value : throw new FormatException(problem));

    /// <summary>Forgets what was read at a path: the next load reads it anew.</summary>
    public void Forget(string path)
    {
        lock (readLock)
            lock (tableLock)
                foreach (var key in read.Keys)
                    if (string.Equals(key.Path, path, StringComparison.OrdinalIgnoreCase))
                        read.Remove(key);
    }

    (object?, IAssetSource?) ReadFile(string path, Type kind)
    {
        if (FindFile(path, kind) is not { } file)
            return default;
        var mistakes = new List<Mistake>();
        var asset = readers.TryGetValue(kind, out var reader)
            ? reader.Read(path, file.Place, file.Source.Read(file.Place), mistakes)
            : RecordReader.Read(this, path, file.Place, Encoding.UTF8.GetString(file.Source.Read(file.Place)), mistakes);
        foreach (var mistake in mistakes)
            Complain(mistake);
        return asset is null || kind.IsInstanceOfType(asset)
            ? (asset, file.Source)
            : throw new InvalidDataException($"it is a {asset.GetType().Name}, not a {kind.Name}");
    }

    Stored<string>? FindFile(string path, Type kind)
    {
        if (!files.TryGetValue(path, out var known))
            return null;
        string[] extensions = readers.TryGetValue(kind, out var reader) ? reader.Extensions : [".data"];
        for (var i = known.Count - 1; i >= 0; i--)
            if (extensions.Contains(Path.GetExtension(known[i].Place), StringComparer.OrdinalIgnoreCase))
                return known[i];
        return null;
    }

    (object?, IAssetSource?) ReadSprite(string path)
    {
        if (sprites.TryGetValue(path, out var found))
        {
            var (entry, source, _) = found[^1];
            return Load(entry.Page, typeof(Texture), out var problem) is Texture page
                ? (new Sprite(path, page, entry.Area, entry.Pivot, entry.Border), source)
                : throw new InvalidDataException(problem);
        }
        return FindFile(path, typeof(Texture)) is { } file
            ? (Load(path, typeof(Texture), out _) is Texture own ? Sprite.Of(own) : null, file.Source)
            : default;
    }

    void Complain(Mistake mistake)
    {
        if (Complained is { } listener)
            listener(mistake);
        else
            Log.Error(mistake.ToString());
    }

    static string NameOf(Type kind) =>
        kind == typeof(Sprite) ? "picture" : kind == typeof(SceneObject) ? "template"
            : kind == typeof(AnimatorAsset) ? "animator" : kind.Name;

    static string WithoutExtension(string file) => file[..^Path.GetExtension(file).Length];

    /// <summary>A crossed tile that nobody takes for a finished picture.</summary>
    static readonly Lazy<Sprite> StandIn = new(static () =>
    {
        var pixels = new Pixels(64, 64);
        for (var y = 0; y < 64; y++)
            for (var x = 0; x < 64; x++)
                pixels[x, y] = (Math.Abs(x - y) < 3 || Math.Abs(63 - x - y) < 3
                    ? new Color(0.9f, 0.3f, 0.4f)
                    : new Color(0.75f, 0.72f, 0.8f, 0.7f)).Pack();
        return Sprite.Of(Texture.FromPixels("Stand-in", pixels));
    });

    sealed class PathAndKind : IEqualityComparer<(string Path, Type Kind)>
    {
        public bool Equals((string Path, Type Kind) a, (string Path, Type Kind) b) =>
            a.Kind == b.Kind && a.Path.Equals(b.Path, StringComparison.OrdinalIgnoreCase);

        public int GetHashCode((string Path, Type Kind) key) =>
            HashCode.Combine(StringComparer.OrdinalIgnoreCase.GetHashCode(key.Path), key.Kind);
    }
}
