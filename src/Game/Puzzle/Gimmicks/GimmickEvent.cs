namespace Tavi.Puzzle;

/// <summary>
/// One kind of news for the obstacles' controllers, heard in their order. The first busy one among those who were told holds back the
/// others: they see it as <see cref="PuzzleGimmickManager.HighPriorityActiveGimmickBase"/>.
/// </summary>
public sealed class GimmickEvent<T>(PuzzleGimmickManager manager)
{
    readonly List<(GimmickBase Controller, Func<T, bool> Handler)> subscribers = [];

    /// <param name="handler">Its answer true ends the round, where the event asks for an answer.</param>
    public void Add(GimmickBase controller, Func<T, bool> handler) => subscribers.Add((controller, handler));

    public void Add(GimmickBase controller, Action<T> handler) => subscribers.Add((controller, news =>
    {
        handler(news);
        return false;
    }
    ));

    /// <summary>True as soon as one of them answers so.</summary>
    public bool Raise(T news)
    {
        manager.HighPriorityActiveGimmickBase = null;
        for (var i = 0; i < subscribers.Count; i++)
        {
            var (controller, handler) = subscribers[i];
            if (handler(news))
                return true;
            if (controller.IsActive)
                manager.HighPriorityActiveGimmickBase ??= controller;
        }
        return false;
    }
}
