using System.Numerics;

namespace Tavi.Presentation;

/// <summary>
/// A list of any length that is moved by wheel, by hand and by two arrows. Only the rows that can be seen exist: whoever leaves at one end
/// comes in again at the other. They stand in as many columns as there is room for.
/// </summary>
[StepOrder(960)]
public sealed class ScrollList : Component
{
    [Part] readonly ScrollView view = null!;

    /// <summary>Copied for each row; its size is the size of all.</summary>
    [Part("Row")] readonly SceneObject row = null!;

    /// <summary>Both are shown while not all has room, and rest at their end: neither leaves the finger or the middle.</summary>
    [Part("Up")] readonly Button? up = null;
    [Part("Down")] readonly Button? down = null;

    readonly List<(int Index, SceneObject Row)> rows = [];
    readonly Stack<SceneObject> free = [];
    Action<SceneObject, int>? fill;
    Vector2 room;
    int number, columns = 1, first, end;

    [Setting] public Vector2 Gap { get; set; }

    /// <summary>A single line that is not full stands in the middle.</summary>
    [Setting] public bool IsCentered { get; set; }

    LayoutRect Content => view.Content!;

    Vector2 Step => row.Rect!.Size + Gap;

    /// <summary>How far its beginning lies above the view.</summary>
    float Offset
    {
        get => Content.AnchoredPosition.Y;
        set => Content.AnchoredPosition = new Vector2(0, Math.Clamp(value, 0, Math.Max(0, Content.Size.Y - room.Y)));
    }

    /// <summary>Shows a list from its beginning.</summary>
    /// <param name="fillRow">Called for a row whenever it comes into view, with its place in the list.</param>
    public void Show<T>(int count, Action<T, int> fillRow) where T : Component
    {
        (number, fill) = (count, (thing, index) => fillRow(thing.Get<T>()!, index));
        Arrange();
        Offset = 0;
        Update(isAnew: true);
    }

    /// <summary>Fills what can be seen anew.</summary>
    public void Refresh() => Update(isAnew: true);

    /// <summary>Brings a row into the middle of the view, as far as the list's ends allow.</summary>
    public void Reveal(int index)
    {
        Offset = (index / columns + 0.5f) * Step.Y - room.Y / 2;
        Update(isAnew: false);
    }

    protected override void OnCreate()
    {
        row.SetActive(false);
        up?.Clicked.Add(() => Turn(-1));
        down?.Clicked.Add(() => Turn(1));
    }

    /// <summary>On by as much as can be seen, to the beginning of a row; one row stays, to go on reading from.</summary>
    void Turn(int way)
    {
        var to = Offset + view.Gliding.Y + way * Math.Max(Step.Y, room.Y - Step.Y);
        to = Math.Clamp(MathF.Round(to / Step.Y) * Step.Y, 0, Math.Max(0, Content.Size.Y - room.Y));
        view.Gliding = new Vector2(0, to - Offset);
    }

    protected override void OnLateFrame()
    {
        if (fill is null)
            return;
        var isAnew = Content.Transform.Parent!.Rect!.Size != room;
        if (isAnew)
        {
            var at = first;
            Arrange();
            Offset = at / columns * Step.Y;
        }
        Update(isAnew);
    }

    void Arrange()
    {
        room = Content.Transform.Parent!.Rect!.Size;
        columns = Math.Max(1, (int)((room.X + Gap.X + 0.5f) / Step.X));
        if (IsCentered)
            columns = Math.Clamp(number, 1, columns);
        Content.Resize(new Vector2(room.X, Math.Max(0, (number + columns - 1) / columns * Step.Y - Gap.Y)));
    }

    void Update(bool isAnew)
    {
        if (fill is null)
            return;
        var from = Math.Clamp((int)MathF.Floor((Offset + 0.5f) / Step.Y) * columns, 0, number);
        var to = Math.Clamp((int)MathF.Ceiling((Offset + room.Y - 0.5f) / Step.Y) * columns, from, number);
        var most = Content.Size.Y - room.Y;
        Offer(up, most > 4, Offset > 4);
        Offer(down, most > 4, Offset < most - 4);
        if (!isAnew && (from, to) == (first, end))
            return;
        (first, end) = (from, to);
        for (var i = rows.Count - 1; i >= 0; i--)
            if (isAnew || rows[i].Index < first || rows[i].Index >= end)
            {
                free.Push(rows[i].Row);
                rows.RemoveAt(i);
            }
        for (var index = first; index < end; index++)
            if (!IsShown(index))
                Add(index);
        foreach (var rest in free)
            rest.SetActive(false);
    }

    static void Offer(Button? arrow, bool isNeeded, bool hasMore)
    {
        arrow?.Object.SetActive(isNeeded);
        arrow?.IsInteractable = hasMore;
    }

    bool IsShown(int index)
    {
        foreach (var shown in rows)
            if (shown.Index == index)
                return true;
        return false;
    }

    void Add(int index)
    {
        var thing = free.Count > 0 ? free.Pop() : row.Copy(Content.Transform);
        rows.Add((index, thing));
        var rect = thing.Rect!;
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(0.5f, 1), new Vector2(0.5f, 1));
        rect.AnchoredPosition = new Vector2((index % columns - (columns - 1) / 2f) * Step.X, -(index / columns * Step.Y + rect.Size.Y / 2));
        thing.SetActive(true);
        fill!(thing, index);
    }
}
