namespace Tavi.Engine;

/// <summary>A scene on its way. It is read at once and stands ready at 0.9 until it may begin.</summary>
public sealed class SceneLoad : ILoad
{
    readonly World world;
    readonly string path;
    readonly bool added;
    readonly AssetLoad<SceneObject> content;

    internal SceneLoad(World world, string path, bool added)
    {
        (this.world, this.path, this.added) = (world, path, added);
        content = world.Assets.LoadLater<SceneObject>(path);
        world.Post(Watch);
    }

    /// <summary>Whether the scene may take its place as soon as it is ready.</summary>
    public bool MayBegin { get; set; } = true;

    public EngineScene? Scene { get; private set; }

    public bool IsDone { get; private set; }

    public bool HasFailed => content.HasFailed;

    public float Progress => IsDone ? 1 : content.IsDone ? 0.9f : 0.9f * content.Progress;

    void Watch()
    {
        if (content.IsDone && (MayBegin || content.HasFailed))
        {
            if (content.Asset is { } template)
                Scene = world.Begin(path, template, added);
            IsDone = true;
        }
        else
            world.Post(Watch);
    }
}
