namespace Tavi.Engine;

/// <summary>Shows a world. It reads the scene and changes nothing in it.</summary>
public interface IWorldView
{
    void Draw(World world);
}
