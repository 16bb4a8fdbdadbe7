using System.Numerics;
using Tavi.Engine;
using Tavi.Toolkit;

namespace Tavi.Tests.Toolkit;

public sealed class KeepingTests : GameTest
{
    [Theory]
    [InlineData("ab", "ab")]
    [InlineData("abcd", "bcd")]
    [InlineData("abcdefgh", "fgh")]
    public void A_ring_keeps_what_came_last(string added, string expected)
    {
        var ring = new RingBuffer<char>();
        ring.Initialize(3);
        foreach (var letter in added)
            ring.Add(letter);
        Assert.Equal(expected, string.Concat(Enumerable.Range(0, ring.DataCount).Select(i => ring[i])));
    }

    [Fact]
    public void A_picture_rises_to_where_it_stood()
    {
        var picture = new SceneObject("Title").Add<TitleAnimation>();
        picture.Transform.LocalPosition = new Vector3(1, 2, 3);
        picture.StartScroll(0.5f);
        Run();
        Assert.True(picture.Transform.LocalPosition.Y < -11);
        Run(60);
        Assert.Equal(new Vector3(1, 2, 3), picture.Transform.LocalPosition);
    }
}
