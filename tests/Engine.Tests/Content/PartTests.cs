/*
 * Checks that fields and properties marked with Part are filled from the object's children before
 * OnCreate runs. Make puts one template into a fresh store and lets the world build a Hall from
 * it; Hall and its base Room then write what they found into Seen. The tests compare that text, or
 * the errors told when a part is missing.
 */
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class PartTests : WorldTest
{
    /// <summary>
    /// Two objects are called Lamp, one at the top and one below Desk, so a path such as
    /// "Desk/Lamp" is needed to name the inner one.
    /// </summary>
    const string Template = "/Desk\n  /Lamp\n    Lamp\n/Lamp\n  Lamp\n/Seat09\n/Seat10\n/Seat11\n";

    Hall Make(string template)
    {
        World.Assets = WrittenContent.Store([], ("Hall.tpl", template));
        return World.Make<Hall>()!;
    }

    [Theory]
    [InlineData("", "added to its template")]
    [InlineData("Hall\n", "brought along by it")]
    public void A_component_has_its_parts_before_it_wakes_up(string root, string how)
    {
        var hall = Make(root + Template);
        Assert.True(hall.Seen == "Lamp Desk/Lamp Seat09 Seat10 Seat11 -", $"{how}: {hall.Seen}");
        // A copy must point at its own Desk, not at that of the hall it was copied from.
        var other = hall.Object.Copy().Get<Hall>()!;
        Assert.Same(other.Transform.At("Desk"), other.Desk);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_missing_part_is_told_with_what_is_there_instead()
    {
        // The one Lamp here lies below Desk and carries no component, hence "has no Lamp" instead
        // of "there is no part".
        Make("/Desk\n  /Lamp\n/Seat9\n/Seat10\n/Seat11");
        Assert.Equal(
            ["Hall(Clone) (Hall): the part \"Lamp\" has no Lamp",
                "Hall(Clone) (Hall): there is no part \"Seat09\"; did you mean \"Seat9\"?"],
            Errors.Take(2));
    }
}

public abstract class Room : Component
{
    /// <summary>
    /// The range stands for Seat09, Seat10 and Seat11, with the leading zero kept. The field is
    /// private to the base class and must be filled for a Hall too.
    /// </summary>
    [Part("Seat09..11")] readonly SceneObject[] seats = [];

    public string Seen { get; protected set; } = "";

    protected override void OnCreate() => Seen += string.Join(' ', seats.Select(static seat => seat.Name));
}

[Template("Hall")]
public sealed class Hall : Room
{
    [Part("Lamp")] readonly Lamp lamp = null!;
    [Part("Desk/Lamp")] readonly Transform small = null!;
    /// <summary>
    /// Nullable, so its absence is no error: the first test has no Cat and expects Errors to be
    /// empty.
    /// </summary>
    [Part("Cat")] readonly Lamp? cat = null;

    [Part("Desk")] public Transform Desk { get; } = null!;

    protected override void OnCreate()
    {
        Seen = $"{lamp.Object.Name} {Desk.Object.Name}/{small.Object.Name} ";
        // Room appends the seats to Seen, so this must follow the assignment above, which would
        // otherwise wipe them out.
        base.OnCreate();
        Seen += cat is null ? " -" : " cat";
    }
}
