namespace Tavi.Engine;

/// <summary>
/// A static place whose value belongs to the current world: a new world begins with an empty one. Singletons live in such places,
/// so that every test and every new start begins clean.
/// </summary>
public sealed class WorldLocal<T>
{
    World? world;
    T? value;

    public T? Value
    {
        get => world == World.CurrentOrNone ? value : default;
        set
        {
            if (world != World.CurrentOrNone && (world = World.CurrentOrNone) is not null)
                world.Disposed += Forget;
            this.value = value;
        }
    }

    void Forget(World ended)
    {
        if (world == ended)
            (world, value) = (null, default);
    }
}
