namespace Tavi.Engine;

/// <summary>
/// Hears when colliders of its object meet those of others, in each fixed step and after everything has moved there. Every contact that
/// began also ends, at the latest when the listener itself ceases to run. Contacts are sought for listeners alone; without
/// one they cost nothing.
/// </summary>
[StepOrder(1000)]
public abstract class ContactListener : Component
{
    readonly List<Contact> contacts = [], found = [];

    protected virtual void OnContactBegan(Contact contact) { }

    /// <summary>In each further fixed step while the contact lasts.</summary>
    protected virtual void OnContact(Contact contact) { }

    /// <summary>The other side may be gone by now.</summary>
    protected virtual void OnContactEnded(Contact contact) { }

    protected internal override void OnFixedStep()
    {
        found.Clear();
        foreach (var component in Object.ComponentList)
            if (component is Collider { IsRunning: true } own)
                Seek(own);
        for (var i = 0; i < contacts.Count;)
            if (found.Contains(contacts[i]))
                i++;
            else
            {
                var ended = contacts[i];
                contacts.RemoveAt(i);
                Tell(ended, static (on, contact) => on.OnContactEnded(contact));
            }
        // What it hears may make the listener switch itself off.
        for (var i = 0; i < found.Count && IsRunning; i++)
            if (contacts.Contains(found[i]))
                Tell(found[i], static (on, contact) => on.OnContact(contact));
            else
            {
                contacts.Add(found[i]);
                Tell(found[i], static (on, contact) => on.OnContactBegan(contact));
            }
    }

    protected internal override void OnDeactivate()
    {
        var ended = contacts.ToArray();
        contacts.Clear();
        foreach (var contact in ended)
            Tell(contact, static (on, last) => on.OnContactEnded(last));
    }

    void Seek(Collider own)
    {
        var outline = own.Outline;
        foreach (var other in World.RunningColliders)
            if (other.Object != Object && outline.Meets(other.Outline))
                found.Add(new Contact(own, other));
    }

    void Tell(Contact contact, Action<ContactListener, Contact> say)
    {
        try
        {
            say(this, contact);
        }
        catch (Exception failure)
        {
            Log.Error($"A contact failed on {this}", failure);
        }
    }
}
