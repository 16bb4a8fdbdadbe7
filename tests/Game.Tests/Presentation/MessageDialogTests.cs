/*
 * Checks who gets the answer to a message: its buttons, the back key or whatever lies behind it.
 * Each test opens messages through MessageDialogCreator in a running adventure scene, acts as a
 * player would through the journey, and reads the order of answers from the list that Note's
 * callbacks fill.
 */
using System.Numerics;
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Presentation;

namespace Tavi.Tests.Presentation;

public sealed class MessageDialogTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());
    readonly List<string> answers = [];

    public MessageDialogTests() => journey.Take("scene", "adventure");

    Action Note(string answer) => () => answers.Add(answer);

    [Fact]
    public void Each_message_is_answered_once_and_then_the_key_belongs_to_others()
    {
        MessageDialogCreator.NetworkError(Note("retry"), Note("close"));
        MessageDialogCreator.LogoutPlayGame(Note("sign out"), Note("cancel"));
        // One press yields two answers: "close" for the message that the second one displaced, and
        // "cancel" for the one in front.
        journey.Take("back");
        // Nobody can answer the first one any more, and somebody may wait for it.
        Assert.Equal(["close", "cancel"], answers);
        // With no message left, this press reaches the scene, which replies with its own text, and
        // the answers stay as they were.
        journey.Take("back");
        journey.Take("text", "The garden will wait for you");
        Assert.Equal(["close", "cancel"], answers);
    }

    [Fact]
    public void What_cannot_go_on_keeps_its_message()
    {
        MessageDialogCreator.FileBroken(Note("ok"));
        journey.Take("tap", "Close the game");
        journey.Take("back");
        // The tap and the back key both give the same answer, and neither closes the window.
        Assert.Equal(["ok", "ok"], answers);
        Assert.True(MessageDialogManager.Instance.IsOpen);
    }

    [Fact]
    public void A_window_that_closes_takes_no_taps()
    {
        MessageDialogCreator.ConfirmGrantedLoginBonus(Note("ok"));
        journey.Take("wait", "1");
        Assert.True(IsUsable());
        journey.Take("tap", "OK");
        // The buttons must be dead right after the tap, even if the window is still on its way
        // out, or a second tap could answer again.
        Assert.False(IsUsable());

        bool IsUsable() => journey.World.FindAll<Button>().Exists(
            static button => button.Object.GetInParents<MessageDialog>() is not null && button.CanBeUsed);
    }

    [Fact]
    public void Nothing_behind_a_message_hears_the_touch()
    {
        var ground = new SceneObject("Ground");
        // Large enough to lie under the point tapped below.
        ground.Add<BoxCollider>().Size = new Vector2(100);
        ground.Add<BoxColliderButton>().onClick.Add(Note("ground"));
        journey.Take("wait", "0.1");
        MessageDialogCreator.ConfirmGrantedLoginBonus(Note("ok"));
        journey.Take("tap", "100", "900");
        journey.Take("tap", "OK");
        Assert.Equal(["ok"], answers);
        // The same point as before: that it is heard now shows that the message, and not a missed
        // collider, kept the first tap away.
        journey.Take("tap", "100", "900");
        Assert.Equal(["ok", "ground"], answers);
    }

    public void Dispose() => journey.Dispose();
}
