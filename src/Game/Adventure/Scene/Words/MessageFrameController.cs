using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>The window in which people speak: what they say, and their name below them with a tail that leads to them.</summary>
public sealed class MessageFrameController : Component
{
    /// <summary>How near the name may come to the window's ends, which lie outside of the picture.</summary>
    const float Margin = 130;

    /// <summary>How near a tail may come to the name's end.</summary>
    const float NameMargin = 40;

    [Part("NameFrame")] readonly LayoutRect plate = null!;
    [Part("NameText")] readonly Text speaker = null!;
    [Part("Speaker")] readonly Transform speakerPlace = null!;
    [Part("Tail1..3")] readonly Transform[] tails = [];
    [Part("DoneIcon")] readonly SceneObject done = null!;
    [Part] readonly Animator window = null!;

    [Part("SentenceText")] public AdventureScenarioWriter Writer { get; } = null!;

    public string Name => speaker.Words;

    public void SetMessage(string stName, string stSentence, bool isAppendMode)
    {
        speaker.Words = stName;
        Writer.TextInput(stSentence, isAppendMode);
    }

    public void AppendMessage(string stSentence, bool isEnd) => Writer.AppendText(stSentence, isEnd);

    public void SetMessageNameWindowActive(bool bIsActive) => speakerPlace.Object.SetActive(bIsActive);

    /// <summary>
    /// Puts the name below whoever speaks, and lets tails lead to them and those who speak with them; without anybody there is none.
    /// </summary>
    public void PointAt(params ReadOnlySpan<float> worldX)
    {
        var end = (Object.Rect?.Size.X ?? 0) / 2 - plate.Size.X / 2 - Margin;
        var x = worldX.IsEmpty ? 0 : Math.Clamp(LocalX(worldX[0]), -end, end);
        speakerPlace.SetLocalPositionX(x);
        for (var i = 0; i < tails.Length; i++)
        {
            tails[i].Object.SetActive(i < worldX.Length);
            if (i < worldX.Length)
                tails[i].SetLocalPositionX(TailX(LocalX(worldX[i]) - x, i));
        }

        float LocalX(float world) => Transform.PointToLocal(Transform.Position with { X = world }).X;

        // The first one stands on the name itself, however far out the speaker is.
        float TailX(float fromName, int tail) =>
            tail == 0 ? Math.Clamp(fromName, -plate.Size.X / 2 + NameMargin, plate.Size.X / 2 - NameMargin) : fromName;
    }

    /// <summary>From above, everything leads down.</summary>
    public void SetIsAbove(bool isAbove)
    {
        var height = MathF.Abs(speakerPlace.LocalPosition.Y);
        speakerPlace.SetLocalPositionY(isAbove ? -height : height);
        var middle = MathF.Abs(Writer.Transform.LocalPosition.Y);
        Writer.Transform.SetLocalPositionY(isAbove ? -middle : middle);
        foreach (var tail in tails)
        {
            var place = MathF.Abs(tail.LocalPosition.Y);
            tail.SetLocalPositionY(isAbove ? -place : place);
            tail.SetLocalScaleY(isAbove ? -1 : 1);
        }
    }

    protected override void OnActivate() => done.SetActive(false);

    protected override void OnFrame()
    {
        done.SetActive(Writer is { IsWritingDone: true, IsAppendMode: false });
        // Nothing is written while the window still opens.
        Writer.SetPause(window.NormalizedTime < 1);
    }
}
