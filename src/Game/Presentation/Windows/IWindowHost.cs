namespace Tavi.Presentation;

/// <summary>
/// The adventure, as it is known to windows and events that are not a part of it: its counters and buttons make way for them.
/// </summary>
public interface IWindowHost
{
    static readonly WorldLocal<IWindowHost> Running = new();

    /// <summary>None in a stage and before the adventure.</summary>
    static IWindowHost? Current { get => Running.Value; set => Running.Value = value; }

    /// <summary>The player looks at the place, and nothing else goes on there.</summary>
    bool IsAtRest { get; }

    /// <param name="keepsCounters">Lives, coins and ideas stay in sight.</param>
    void MakeWay(bool keepsCounters = false);

    void ComeBack();

    /// <summary>Shows something on arrival, in its turn.</summary>
    void EntryAdventureStartPopup(IAdventureStartPopup popup);

    void Open(ePopupUIType window);

    bool IsOpen(ePopupUIType window);
}
