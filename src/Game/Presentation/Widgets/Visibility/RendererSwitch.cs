namespace Tavi.Presentation;

/// <summary>
/// Shows or hides every drawn part at and below its object, and remembers what was shown in nested steps. An animation can drive it by
/// <see cref="RenderEnable"/>.
/// </summary>
public sealed class RendererSwitch : Component
{
    readonly List<RenderOption> renderOptions = [];
    bool isRenderEnable = true;

    /// <summary>Whether <see cref="RenderEnable"/> acts at all.</summary>
    [Setting] public bool ControlInspectorRenderEnable { get; set; }

    [Setting] public bool RenderEnable { get; set; } = true;

    public bool Show() => ForEach(static option => option.Show());

    public bool Hide() => ForEach(static option => option.Hide());

    /// <summary>Hides the parts of that name. False when there is none.</summary>
    public bool Hide(string name)
    {
        var found = false;
        foreach (var option in renderOptions)
            if (option.Name == name)
            {
                option.Hide();
                found = true;
            }
        return found;
    }

    /// <summary>Remembers what is shown now.</summary>
    public bool Snapshot() => ForEach(static option => option.Snapshot());

    /// <summary>Goes back to what was remembered last.</summary>
    public bool Restore() => ForEach(static option => option.Restore());

    /// <summary>Finds the parts anew and forgets what was remembered.</summary>
    public bool UpdateObject()
    {
        renderOptions.Clear();
        Collect(Transform);
        return true;

        void Collect(Transform at)
        {
            foreach (var child in at.Children)
                Collect(child);
            foreach (var component in at.Object.Components)
                if (component is Renderer or SpriteMask)
                    renderOptions.Add(new RenderOption(component));
        }
    }

    protected override void OnFirstFrame()
    {
        isRenderEnable = RenderEnable;
        UpdateObject();
        Apply();
    }

    /// <summary>After the animators, so that what they set acts in the same frame.</summary>
    protected override void OnLateFrame()
    {
        if (isRenderEnable == RenderEnable)
            return;
        isRenderEnable = RenderEnable;
        Apply();
    }

    void Apply()
    {
        if (ControlInspectorRenderEnable)
            _ = RenderEnable ? Show() : Hide();
    }

    bool ForEach(Action<RenderOption> act)
    {
        renderOptions.ForEach(act);
        return true;
    }
}
