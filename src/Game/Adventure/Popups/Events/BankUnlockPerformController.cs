using Tavi.Events;

namespace Tavi.Adventure;

/// <summary>The jar's day has come: its lid jumps off, once, before the window shows what is in it. A touch leads on.</summary>
[Template("Resident/Event/BankEvent/BankUnlock")]
public sealed class BankUnlockPerformController : Component
{
    [Part] readonly Animator motion = null!;
    [Part] readonly SavingsJar jar = null!;

    Sight sight;
    bool isLeaving;

    /// <summary>Runs when it has gone.</summary>
    public Action? Done { get; set; }

    protected override void OnActivate() => MainPartInfoHolderManager.ShowPerson(null, this, false);

    protected override void OnDeactivate()
    {
        if (!World.IsQuitting)
            MainPartInfoHolderManager.ShowPerson(null, this, true);
    }

    public void Show(BankRun run) => jar.Show(run.State.SavingsCoinNum, run.Most);

    protected override void OnCreate() => sight = Sight.Begin();

    protected override void OnFrame()
    {
        if (sight.IsTapped)
            Leave();
        if (!isLeaving || !motion.Is("Close") || motion.NormalizedTime < 1)
            return;
        Object.Destroy();
        Done?.Invoke();
    }

    /// <summary>Not before there was something to see.</summary>
    public void Leave()
    {
        if (isLeaving || motion.Is("Open") && motion.NormalizedTime < 0.8f)
            return;
        isLeaving = true;
        motion.Play("Close");
    }
}
