namespace Tavi.Toolkit;

/// <summary>Gives some chosen graphics one colour, or only its opacity, again in each frame.</summary>
public sealed class ColorChangeToSpecificGraphics : Component
{
    /// <summary>When in a frame it acts.</summary>
    public enum UpdateType
    {
        OnFrame = 0, OnLateFrame = 1, OnFixedStep = 2,

        /// <summary>After drawing, so that it is seen in the next frame.</summary>
        EndOfFream = 3
    }

    [Setting] public Color SetColor { get; set; } = Color.White;

    [Setting] public bool IsAlphaOnly { get; set; } = true;

    [Setting] public UpdateType TypeToUpdate { get; set; } = UpdateType.OnLateFrame;

    [Setting] public List<Renderer?> Graphics { get; set; } = [];

    public void DoSetColor()
    {
        foreach (var graphic in Graphics)
            if (graphic.OrNull() is { } drawn)
                drawn.Color = IsAlphaOnly ? drawn.Color with { A = SetColor.A } : SetColor;
    }

    protected override void OnFrame()
    {
        if (TypeToUpdate == UpdateType.EndOfFream)
            StartRoutine(AtEndOfFrame());
        else
            ActIn(UpdateType.OnFrame);
    }

    protected override void OnLateFrame() => ActIn(UpdateType.OnLateFrame);

    protected override void OnFixedStep() => ActIn(UpdateType.OnFixedStep);

    void ActIn(UpdateType now)
    {
        if (TypeToUpdate == now)
            DoSetColor();
    }

    IEnumerator<Wait> AtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        DoSetColor();
    }
}
