namespace Tavi.Toolkit;

/// <summary>Gives everything at and below its object one colour, one opacity or one brightness, again in each frame.</summary>
public sealed class ChildrenColorManager : Component
{
    readonly List<Renderer> renderers = [];

    [Setting] public Color Color { get; set; } = Color.White;

    /// <summary>Only the colour's opacity counts.</summary>
    [Setting] public bool IsAlphaOnly { get; set; }

    /// <summary>Only <see cref="Value"/> counts.</summary>
    [Setting] public bool IsValueOnly { get; set; }

    /// <summary>From dark to bright.</summary>
    [Setting] public float Value { get; set; } = 1;

    /// <summary>Finds everything anew, after something was added below.</summary>
    public void AllGetComponent()
    {
        renderers.Clear();
        Object.GetAllInChildren(renderers, withInactive: true);
    }

    public void DoSetColor()
    {
        if (renderers.Count == 0)
            AllGetComponent();
        foreach (var renderer in renderers)
            if (renderer.OrNull() is not null)
                renderer.Color = Change(renderer.Color);
    }

    protected override void OnLateFrame() => DoSetColor();

    Color Change(Color color)
    {
        if (IsValueOnly)
        {
            var brightest = Math.Max(color.R, Math.Max(color.G, color.B));
            // Without any light there is no hue either.
            color = brightest == 0
                ? new Color(Value, Value, Value, color.A)
                : new Color(color.R * Value / brightest, color.G * Value / brightest, color.B * Value / brightest, color.A);
            if (!IsAlphaOnly)
                return color;
        }
        return IsAlphaOnly ? color with { A = Color.A } : Color;
    }
}
