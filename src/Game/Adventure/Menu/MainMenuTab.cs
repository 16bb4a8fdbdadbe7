namespace Tavi.Adventure;

/// <summary>An index tab: it looks out further and is lighter while its page is open.</summary>
sealed class MainMenuTab : Component
{
    const float Out = 18;

    static readonly Color Behind = new(0.84f, 0.8f, 0.8f);

    [Part("New")] readonly SceneObject mark = null!;
    float? rest;

    [Part] public Button Button { get; } = null!;

    public bool IsChosen
    {
        set
        {
            Button.NormalColor = value ? Color.White : Behind;
            var rect = Object.Rect!;
            rest ??= rect.AnchoredPosition.X;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = rest.Value + (value ? Out : 0) };
        }
    }

    public bool IsNew { set => mark.SetActive(value); }
}
