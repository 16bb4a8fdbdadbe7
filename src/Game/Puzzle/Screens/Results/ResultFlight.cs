using System.Collections;
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Something that was won: it waits, flies to the status bar when it is called, and flashes there.</summary>
public abstract class ResultFlight : EffectBehaviour
{
    Vector2 destination;
    float wait;
    bool isRequested;

    /// <summary>Where it stands first.</summary>
    [Setting] public Vector2 Place { get; set; }

    /// <summary>Seconds of the flight.</summary>
    [Setting] public float FlightTime { get; set; } = 0.6f;

    /// <summary>Seconds between the call and the flight.</summary>
    [Setting] public float WaitTime { get; set; }

    /// <summary>Its size at the end.</summary>
    [Setting] public float ReducedSize { get; set; } = 0.35f;

    /// <summary>It has arrived and counts.</summary>
    public bool IsCollected { get; private set; }

    protected abstract Priority Priority { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.Order());
        Begin(Place);
        Do(Fly());
    }

    public void RequestCollect(Vector2 to) => (destination, isRequested, wait) = (to, true, WaitTime);

    /// <summary>Whether it may leave.</summary>
    protected virtual bool IsReady => true;

    /// <summary>It counts now.</summary>
    protected abstract void Arrive(ResultInfo result);

    IEnumerator Fly()
    {
        while (!isRequested || !IsReady || (wait -= Global.DeltaTime) > 0)
            yield return null;
        StartScale(1, ReducedSize, FlightTime, CubicEasingIn);
        StartMove(destination, FlightTime, CubicEasingIn, CubicEasingIn);
        SortingOrderControl.PlayParticle();
        do
            yield return null;
        while (!(UpdateScale() & UpdateMove()));
        Hide();
        Arrive(PuzzleController.ResultInfo);
        IsCollected = true;
    }

    protected void Hide()
    {
        foreach (var renderer in Object.GetAllInChildren<Renderer>(withInactive: true))
            renderer.Enabled = renderer is ParticleSystem;
        SortingOrderControl.StopParticle();
        EffectStatusFlash.Instantiate(PuzzleController, Position);
        PlaySE(SeID.Clear_InspirationCollect);
    }
}
