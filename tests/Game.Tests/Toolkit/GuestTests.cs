/*
 * Puts a guest into the running adventure scene and checks that SetCharacter hangs it below the
 * info holder with the given index, here 1.
 */
using Tavi.Adventure;
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Toolkit;

namespace Tavi.Tests.Toolkit;

public sealed class GuestTests
{
    [Fact]
    public void A_guest_takes_the_place_of_whoever_can_be_tapped()
    {
        using var journey = new Journey(new JourneyOptions());
        journey.Take("scene", "adventure");
        var (guests, guest) = (new SceneObject("Guests").Add<MainPartCharacterManager>(), new SceneObject("Guest"));
        guests.AddCharacter(guest, "Guest");
        guests.SetCharacter("Guest", 1);
        // Nobody was added under this name, and the call must neither throw nor disturb the guest.
        guests.SetCharacter("Nobody", 0);
        journey.Step(2);
        Assert.Equal(AdventureManager.Instance.AdventureScene!.MainPartInfoHolderManager!.InfoHolders[1].Transform, guest.Transform.Parent);
    }
}
