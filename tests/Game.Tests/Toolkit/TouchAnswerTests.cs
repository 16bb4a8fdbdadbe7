/*
 * Checks how touches reach the adventure's buttons and what TouchManager tells of them. The main
 * camera is made first, since places in the world are found through it. Touches go in as points of
 * the screen, each followed by a frame that lets the components see them; handlers count in the
 * shared field answers.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Toolkit;

namespace Tavi.Tests.Toolkit;

public sealed class TouchAnswerTests : GameTest
{
    int answers;

    public TouchAnswerTests() => new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>();

    /// <summary>
    /// A touch needs two frames, one pressed and one released, or the components would never see it
    /// end.
    /// </summary>
    void Touch(float x)
    {
        World.Input.Point(new Vector2(x, 540), pressed: true);
        Run();
        World.Input.Point(new Vector2(x, 540), pressed: false);
        Run();
    }

    /// <summary>It reaches from 860 to 1010.</summary>
    [Theory]
    [InlineData(861, false, 1)]
    [InlineData(855, false, 0)]
    [InlineData(1015, false, 0)]
    [InlineData(1015, true, 1)]
    public void A_place_answers_what_touches_it_or_what_does_not(float x, bool isReverse, int expected)
    {
        // The place lies at the origin, which is x = 960 on the screen, and a unit is 100 pixels
        // wide. The tolerances of 1 and 0.5 thus reach from 860 to 1010; in reverse, 1015 answers
        // because it lies outside.
        var place = new SceneObject("Place").Add<AdventureButtonSystem>();
        (place.m_fLeftXTolerance, place.m_fRightXTolerance, place.m_bReverse) = (1, 0.5f, isReverse);
        (place.m_fTopYTolerance, place.m_fBottomYTolerance) = (1, 1);
        place.onRepeat.Add(() => answers++);
        Touch(x);
        Assert.Equal(expected, answers);
    }

    [Fact]
    public void Every_touch_leads_on_but_on_what_is_guarded()
    {
        var screen = new SceneObject("Screen");
        screen.Add<LayoutRect>();
        screen.Add<Canvas>();
        // The guarded square is 200 wide around the middle, so a touch at 960 hits it and one at
        // 300 goes past.
        var guarded = new SceneObject("Guarded", screen.Transform);
        guarded.Add<LayoutRect>().SizeDelta = new Vector2(200);
        guarded.Add<Image>();
        guarded.Add<AdventureNextScenarioSystem>().onRepeat.Add(() => answers++);
        Run();
        Touch(960);
        Assert.Equal(0, answers);
        Touch(300);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void The_touch_is_told_with_its_phase_and_its_place()
    {
        var touch = TouchManager.Instance;
        Assert.Equal((TouchManager.Phase.None, Vector3.Zero), (touch.GetPhase(), touch.GetPosition()));
        // The order matters, as each phase follows from the step before: pressed anew, held in
        // place, moved by 100 pixels, let go where it was.
        foreach (var (x, isPressed, phase) in ((float, bool, TouchManager.Phase)[])
            [(960, true, TouchManager.Phase.Begin), (960, true, TouchManager.Phase.Stationary), (1060, true, TouchManager.Phase.Moved),
                (1060, false, TouchManager.Phase.Ended)])
        {
            World.Input.Point(new Vector2(x, 540), isPressed);
            Run();
            Assert.Equal((phase, x), (touch.GetPhase(), touch.GetPosition().X));
            Assert.Equal((x - 960) / 100, touch.GetWorldPosition(Camera.Main!).X, 1e-3f);
        }
    }
}
