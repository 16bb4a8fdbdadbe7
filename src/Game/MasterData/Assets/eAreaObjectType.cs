namespace Tavi.MasterData;

/// <summary>What an entry of an area is: a layer, or something that stands in one.</summary>
[Flags]
public enum eAreaObjectType
{
    Layer = 1, Background = 2, PosObject = 4
}
