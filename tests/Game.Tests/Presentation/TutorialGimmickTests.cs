/*
 * Leads a tutorial overlay through its life in a running scene: it takes the back key, shows
 * holes, a face, a darkened ground and a message, and returns the key when destroyed. The steps
 * build on each other, so their order and the waits between them matter.
 */
using System.Numerics;
using Tavi.Drive;
using Tavi.Presentation;

namespace Tavi.Tests.Presentation;

public sealed class TutorialGimmickTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());

    public TutorialGimmickTests() => journey.Take("scene", "adventure");

    [Fact]
    public void A_lesson_speaks_shows_and_gives_the_back_key_back()
    {
        var lesson = TutorialGimmick.Instantiate()!;
        Assert.False(BackKeyManager.Instance.Enable);
        lesson.AddMask(2);
        lesson.SetMaskPosition(1, new Vector3(3, 0, 0), 0);
        lesson.SetMaskLossyScale(0, new Vector3(2), 1);
        // Index 9 lies beyond the two masks and must be passed over without an error, which the
        // last assertion checks.
        lesson.SetMaskActive(false, 1, 9);
        lesson.SetCharaIcon("Adventure/Textures/ScenarioCharaIcon/SCI_0001_0000");
        var isDark = false;
        lesson.SetBlackoutAlpha(0.2f, 0.8f, () => isDark = true);
        lesson.SetMessage("Look here");
        journey.Take("wait", "0.1");
        // After a tenth of a second the window is still moving, so the flag has to be false before
        // it can mean anything later.
        Assert.False(lesson.IsWindowAnimDone);
        lesson.SetMessageActive(false);
        journey.Take("wait", "1");
        journey.Take("text", "Look here");
        // The callback must have run by now, and the darkness must have come to rest at 0.8.
        Assert.True(
            isDark && lesson is { IsWindowAnimDone: true, IsCharaIconLoaded: true, CharaIcon.Sprite: not null, Blackout.Color.A: 0.8f });
        var holes = lesson.MaskPlace.Children;
        // The last argument of SetMaskPosition chose hole 0, which has arrived at x = 3. Rounding
        // allows for small errors of the movement.
        Assert.Equal((3, true, false), ((int)MathF.Round(holes[0].Position.X), holes[0].Object.IsActive, holes[1].Object.IsActive));

        // A sign tells that a tap goes on, unless the finger asks for one.
        lesson.AsksForTap = true;
        journey.Take("wait", "0.1");
        journey.Take("shown", "Next/Arrow");
        lesson.SetFingerActive(true);
        journey.Take("gone", "Next/Arrow");

        lesson.DestroySelf();
        journey.Take("wait", "0.1");
        Assert.True(BackKeyManager.Instance.Enable);
        Assert.Empty(journey.Errors);
    }

    public void Dispose() => journey.Dispose();
}
