/*
 * Checks which colliders World finds at a point, and when a ContactListener hears that a contact
 * begins, lasts and ends. Shape places a named object with one collider, At gives the names found
 * at a point, and Ear writes down what it is told. Contacts are told while the world runs, so a
 * test moves things first and then calls Run.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class ColliderTests : WorldTest
{
    static T Shape<T>(string name, float x, float y) where T : Collider
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = new Vector3(x, y, 0);
        return thing.Add<T>();
    }

    List<string> At(float x, float y)
    {
        var found = new List<Collider>();
        World.FindColliders(new Vector3(x, y, 0), found);
        return found.ConvertAll(static collider => collider.Object.Name);
    }

    [Fact]
    public void A_point_finds_all_colliders_there_oldest_first()
    {
        var box = Shape<BoxCollider>("Box", 0, 0);
        box.Object.Add<BoxCollider>().Offset = new Vector2(5, 0);
        Shape<CircleCollider>("Circle", 0.4f, 0);
        Assert.Equal(["Box", "Circle"], At(0.3f, 0));
        Assert.Equal(["Box"], At(5, 0.4f));
        // Inside the square around the circle but 0.64 from its middle, beyond the radius of 0.5.
        Assert.Empty(At(0.85f, 0.45f));

        box.Enabled = false;
        Assert.Equal(["Circle"], At(0.3f, 0));
        box.Enabled = true;
        // Order follows age, so switching a collider off and on does not move it to the end.
        Assert.Equal(["Box", "Circle"], At(0.3f, 0));

        box.Transform.Position = new Vector3(10, 0, 0);
        box.Transform.LocalScale = new Vector3(4, 1, 1);
        Assert.Equal(["Box"], At(11.9f, 0));
        // A scale of zero leaves no area, so not even the middle is found.
        box.Transform.LocalScale = Vector3.Zero;
        Assert.Empty(At(10, 0));
    }

    [Theory]
    [InlineData(0.9f, 0, 0, true)]
    [InlineData(1.1f, 0, 0, false)]
    [InlineData(1.1f, 0, 45, true)]
    [InlineData(0.95f, 0.95f, 0, true)]
    [InlineData(0.95f, 0.95f, 45, false)]
    public void Turned_boxes_meet_where_they_are_seen_to(float x, float y, float angle, bool meets)
    {
        // Turned by 45 degrees, a box reaches 0.71 along x, and 0.5 + 0.71 is more than 1.1. Along
        // the diagonal its flat side reaches only 0.5, and 0.71 + 0.5 is less than the 1.34
        // between the middles.
        Shape<BoxCollider>("Fixed", 0, 0);
        var ear = Shape<BoxCollider>("Ear", x, y).Object;
        ear.Transform.LocalAngles = new Vector3(0, 0, angle);
        var heard = ear.Add<Ear>().Heard;
        Run();
        Assert.Equal(meets ? ["began Fixed"] : [], heard);
    }

    [Fact]
    public void A_circle_meets_a_box_at_its_corner_only_within_its_radius()
    {
        Shape<BoxCollider>("Box", 0, 0);
        // The corner at (0.5, 0.5) is 0.42 away from this circle's middle and 0.57 from the
        // other's; the radius is 0.5.
        var near = Shape<CircleCollider>("Near", 0.8f, 0.8f).Object.Add<Ear>().Heard;
        var far = Shape<CircleCollider>("Far", -0.9f, -0.9f).Object.Add<Ear>().Heard;
        Run();
        Assert.Equal(["began Box"], near);
        Assert.Empty(far);
    }

    [Fact]
    public void A_contact_begins_lasts_and_ends_once_whichever_side_goes()
    {
        var other = Shape<BoxCollider>("Other", 0, 0);
        other.IsTrigger = true;
        var ear = Shape<CircleCollider>("Ear", 3, 0).Object.Add<Ear>();
        Run();
        ear.Transform.Position = Vector3.Zero;
        Run(2);
        ear.Transform.Position = new Vector3(3, 0, 0);
        Run(2);
        Assert.Equal(["began Other (passing)", "lasts", "ended"], ear.Heard);

        ear.Heard.Clear();
        ear.Transform.Position = Vector3.Zero;
        Run();
        other.Object.Destroy();
        Run(2);
        // Destroy leaves the collider in place for one more frame, hence "lasts" before "ended".
        Assert.Equal(["began Other (passing)", "lasts", "ended"], ear.Heard);

        ear.Heard.Clear();
        Shape<BoxCollider>("First", 0, 0);
        Shape<BoxCollider>("Second", 0, 0);
        ear.HidesAtOnce = true;
        Run(2);
        // Hiding on the first contact keeps the second from beginning, yet the one that began is
        // still ended.
        Assert.Equal(["began First", "ended"], ear.Heard);
    }

    sealed class Ear : ContactListener
    {
        public List<string> Heard { get; } = [];

        public bool HidesAtOnce { get; set; }

        protected override void OnContactBegan(Contact contact)
        {
            Heard.Add($"began {contact.Other.Object.Name}{(contact.IsSolid ? "" : " (passing)")}");
            if (HidesAtOnce)
                Object.SetActive(false);
        }

        protected override void OnContact(Contact contact) => Heard.Add("lasts");

        protected override void OnContactEnded(Contact contact) => Heard.Add("ended");
    }
}
