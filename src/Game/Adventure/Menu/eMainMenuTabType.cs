namespace Tavi.Adventure;

/// <summary>The tabs of Lily's notebook. The first has no page: it opens a note.</summary>
public enum eMainMenuTabType
{
    Summary = 0, Key = 1, Profile = 2, File = 3, Album = 4, Option = 5, Max = 6
}
