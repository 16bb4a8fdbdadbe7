namespace Tavi.Adventure;

/// <summary>A page of the notebook. It is written when it is first turned to, and stays until the notebook is closed.</summary>
interface IMainMenuTab
{
    /// <summary>Something on it has not been looked at yet. Also asked before the page has ever been open.</summary>
    bool HasNew { get; }
}
