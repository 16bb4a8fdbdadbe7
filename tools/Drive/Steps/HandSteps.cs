/*
 * Turns written steps into touches, drags, key presses and typed words, and into checks of what
 * the screen shows or the machine has heard. A step that names an object first turns its path into
 * a place: the plain taps wait until it can be touched, the "unseen" ones look it up once. Checks
 * do not judge at once but hand journey.Until a condition and the message for its failure. After
 * the back key or typing, the journey is stepped on so that the game can take the input in.
 */
using System.Globalization;
using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Drive;

/// <summary>What a player touches, sees and hears.</summary>
sealed class HandSteps(Journey journey)
{
    [Step("tap X Y")]
    public void Tap(float x, float y) => journey.Touch(new Vector2(x, y));

    [Step("tap PATH")]
    public void Tap(string path) => journey.Touch(journey.WaitForTouchable(path));

    [Step("tap PATH twice")]
    public void DoubleClick(string path)
    {
        // The place is looked up once for both touches, so the second still lands there if the
        // first has moved or closed the object.
        var place = journey.WaitForTouchable(path);
        journey.Touch(place);
        journey.Touch(place);
    }

    [Step("tap PATH unseen")]
    public void TapUnseen(string path) => journey.Touch(Find(path));

    /// <summary>
    /// Goes 110 to the right with the object in the middle: at x = 300 the finger moves from 245 to
    /// 355.
    /// </summary>
    [Step("swipe PATH unseen")]
    public void SwipeUnseen(string path) => journey.Drag(Find(path) - new Vector2(55, 0), Find(path) + new Vector2(55, 0));

    /// <summary>
    /// Looks a single time: a path that is not there yet fails the step instead of being waited
    /// for.
    /// </summary>
    Vector2 Find(string path) =>
        journey.Screen.FindPlace(path, out var place, out _) ? place : throw new StepFailed($"\"{path}\" is not there");

    [Step("drag X Y to X Y")]
    public void Drag(float x, float y, float toX, float toY) => journey.Drag(new Vector2(x, y), new Vector2(toX, toY));

    [Step("back")]
    public void GoBack()
    {
        journey.Until(static () => BackKeyManager.Instance.IsReady, "the back key does nothing");
        journey.World.Input.PressBack();
        journey.Step(2);
    }

    [Step("back twice")]
    public void GoBackInHaste()
    {
        // Only this first press waits for the key to be ready. The second follows after 2 + 6 = 8
        // steps, whatever the game is doing then.
        GoBack();
        journey.Step(6);
        journey.World.Input.PressBack();
        journey.Step(2);
    }

    [Step("type WORDS")]
    public void Type(string words)
    {
        journey.World.Input.Type(words);
        journey.Step(2);
    }

    [Step("shown PATH")]
    public void WaitForObject(string path) => journey.Until(() => journey.Screen.Find(path) is not null, $"\"{path}\" is not shown");

    [Step("gone PATH")]
    public void WaitForEnd(string path) => journey.Until(() => journey.Screen.Find(path) is null, $"\"{path}\" is still there");

    [Step("text WORDS")]
    public void WaitForText(string words) => journey.Until(() => journey.Sees(words), $"nothing says \"{words}\"");

    [Step("notext WORDS")]
    public void WaitForSilence(string words) => journey.Until(() => !journey.Sees(words), $"something still says \"{words}\"");

    /// <summary>
    /// Remove takes the sound out once it is found, so the same hearing cannot satisfy a second
    /// step.
    /// </summary>
    [Step("heard SOUND")]
    public void WaitForSound(string sound) => journey.Until(() => journey.Machine.Heard.Remove(sound), $"\"{sound}\" is not heard");

    [Step("record NAME")]
    public void Record(string name) => journey.Machine.Record(Path.Combine(journey.Options.Pictures, name));

    [Step("picture NAME")]
    public void TakePicture(string name) => journey.TakePicture(Path.Combine(journey.Options.Pictures, name + ".png"));

    [Step("strip NAME SECONDS COUNT")]
    public void TakePictures(string name, float seconds, int count)
    {
        for (var i = 0; i < count; i++)
        {
            TakePicture($"{name}-{i:00}");
            // Each picture is followed by its share of the time: 3 seconds and 6 pictures give 0.5
            // each. The number is written with the invariant culture because StepTable reads it
            // back that way.
            journey.Take("wait", (seconds / count).ToString(CultureInfo.InvariantCulture));
        }
    }
}
