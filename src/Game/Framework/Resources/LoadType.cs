namespace Tavi.Framework;

/// <summary>As what a resource is loaded.</summary>
public enum LoadType
{
    DEFAULT = 0, SPRITE = 1
}
