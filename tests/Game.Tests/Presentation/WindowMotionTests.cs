/*
 * Checks that a message window stays unseen and untouchable until its pictures are there. SlowView
 * stands in as the world's view and reports every picture as pending until a test sets IsDone. The
 * tests then open a message and watch the alpha of its CanvasGroup, or whether the manager still
 * has it open.
 */
using System.Numerics;
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Presentation;

namespace Tavi.Tests.Presentation;

public sealed class WindowMotionTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());
    readonly SlowView view = new();

    public WindowMotionTests()
    {
        journey.Take("scene", "adventure");
        // Set after the scene has been entered, so that the scene itself does not wait for
        // pictures that never arrive.
        journey.World.View = view;
    }

    /// <summary>Pictures are on their way until it lets them arrive.</summary>
    sealed class SlowView : IWorldView, ILoad
    {
        public bool IsDone { get; set; }

        public bool HasFailed => false;

        public float Progress => 0;

        public void Draw(World world) { }

        /// <summary>
        /// The view is its own load, so one flag decides about all textures at once.
        /// </summary>
        public ILoad Prepare(Texture texture) => this;
    }

    [Fact]
    public void A_window_comes_up_with_all_its_pictures()
    {
        MessageDialogCreator.ConfirmGrantedLoginBonus(static () => { });
        var window = journey.World.FindFirst<MessageDialog>()!.Object.GetInChildren<CanvasGroup>()!;
        journey.Take("wait", "1");
        // A whole second has passed, far more than the half second that suffices below, so the
        // missing pictures are what keeps it hidden.
        Assert.Equal(0, window.Alpha);
        view.IsDone = true;
        journey.Take("wait", "0.5");
        Assert.Equal(1, window.Alpha);
    }

    [Fact]
    public void Whoever_closes_it_before_sees_nothing_of_it()
    {
        MessageDialogCreator.ConfirmGrantedLoginBonus(static () => { });
        var window = journey.World.FindFirst<MessageDialog>()!.Object.GetInChildren<CanvasGroup>()!;
        journey.Step();
        journey.Take("back");
        // Looks at every frame, since a closing motion that starts from full size or alpha might
        // flash up for just one of them.
        for (var frame = 0; frame < 30; frame++)
        {
            journey.Step();
            Assert.Equal(0, window.Alpha);
        }
        Assert.False(MessageDialogManager.Instance.IsOpen);
    }

    [Fact]
    public void A_tap_before_it_comes_up_presses_nothing_in_it()
    {
        view.IsDone = true;
        MessageDialogCreator.ConfirmGrantedLoginBonus(static () => { });
        journey.Take("wait", "1");
        var size = journey.World.Screen.Size;
        // Walks down the middle column of the screen, pixel by pixel, to the first point that hits
        // the button. This needs a window that is already up, hence the first message.
        var place = Enumerable.Range(0, (int)size.Y).Select(y => new Vector2(size.X / 2, y))
            .First(point => journey.World.Pointer.Find(point)?.GetInParents<Button>()?.Object.Name == "LeftButton");
        Tap(place);
        // Proves that a tap at this place does close a visible window, without which the second
        // half would show nothing.
        Assert.False(MessageDialogManager.Instance.IsOpen);

        view.IsDone = false;
        MessageDialogCreator.ConfirmGrantedLoginBonus(static () => { });
        journey.Take("wait", "1");
        Tap(place);
        view.IsDone = true;
        journey.Take("wait", "1");
        // The early tap must be lost, not kept and carried out once the window appears.
        Assert.True(MessageDialogManager.Instance.IsOpen);
    }

    void Tap(Vector2 place)
    {
        journey.World.Input.Point(place, pressed: true);
        // Held for a few frames, so that press and release are seen as separate events.
        journey.Step(3);
        journey.World.Input.Point(place, pressed: false);
        journey.Take("wait", "1");
    }

    public void Dispose() => journey.Dispose();
}
