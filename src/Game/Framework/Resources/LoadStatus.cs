namespace Tavi.Framework;

/// <summary>How far a resource has come.</summary>
public enum LoadStatus
{
    WAIT = 0, LOADING = 1, SUCCESS = 2, FAILURE = 3
}
