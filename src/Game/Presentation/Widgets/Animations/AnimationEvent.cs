namespace Tavi.Presentation;

/// <summary>Five numbered marks that animations call and code listens to.</summary>
public sealed class AnimationEvent : Component
{
    public const int eventsCount = 5;

    readonly List<Action>[] events = [[], [], [], [], []];

    /// <summary>Adds an action to a mark, from 0 to 4. Added twice, it is called twice.</summary>
    public void AddActions(int eventNumber, Action callEvent) => events[eventNumber].Add(callEvent);

    public void RemoveActions(int eventNumber, Action callEvent) => events[eventNumber].Remove(callEvent);

    public void ClearActions(int eventNumber) => events[eventNumber].Clear();

    public void OnCallEvents(int eventNumber)
    {
        var actions = events[eventNumber];
        for (var i = 0; i < actions.Count; i++)
            actions[i]();
    }

    public void OnCallEvent01() => OnCallEvents(0);

    public void OnCallEvent02() => OnCallEvents(1);

    public void OnCallEvent03() => OnCallEvents(2);

    public void OnCallEvent04() => OnCallEvents(3);

    public void OnCallEvent05() => OnCallEvents(4);
}
