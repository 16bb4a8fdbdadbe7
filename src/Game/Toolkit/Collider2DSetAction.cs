/*
 * Forwards the contact callbacks of its base class to delegates that other code assigns. Each
 * callback hands its pair of delegates, one for solid contacts and one for triggers, to Tell,
 * which calls at most one of them.
 */
namespace Tavi.Toolkit;

/// <summary>Tells whoever asks when the colliders of its object meet others: a trigger's contacts apart from solid ones.</summary>
public sealed class Collider2DSetAction : ContactListener
{
    public Action<Contact>? EnterAction { get; set; }

    public Action<Contact>? StayAction { get; set; }

    public Action<Contact>? ExitAction { get; set; }

    /// <summary>Each gets the other side.</summary>
    public Action<Collider>? TriggerEnterAction { get; set; }

    public Action<Collider>? TriggerStayAction { get; set; }

    public Action<Collider>? TriggerExitAction { get; set; }

    protected override void OnContactBegan(Contact contact) => Tell(contact, EnterAction, TriggerEnterAction);

    protected override void OnContact(Contact contact) => Tell(contact, StayAction, TriggerStayAction);

    protected override void OnContactEnded(Contact contact) => Tell(contact, ExitAction, TriggerExitAction);

    protected override void OnDestroyed()
    {
        // Lets go of the subscribers, so that this component no longer keeps them alive.
        EnterAction = StayAction = ExitAction = null;
        TriggerEnterAction = TriggerStayAction = TriggerExitAction = null;
    }

    static void Tell(Contact contact, Action<Contact>? solid, Action<Collider>? trigger)
    {
        // The solid side gets the whole contact, the trigger side only the other collider; an
        // unset delegate is passed over.
        if (contact.IsSolid)
            solid?.Invoke(contact);
        else
            trigger?.Invoke(contact.Other);
    }
}
