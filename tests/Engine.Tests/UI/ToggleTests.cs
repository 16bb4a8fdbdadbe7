/*
 * Checks when a toggle reports a change, alone and in a group. Add builds toggles that write their
 * name and new state to told, so the order of the reports is compared too.
 */
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class ToggleTests : CanvasTest
{
    readonly List<string> told = [];

    Toggle Add(string name, ToggleGroup? group = null)
    {
        var thing = Box(Canvas, name, 100, 100).Object;
        thing.Add<Image>();
        var toggle = thing.Add<Toggle>();
        toggle.Group = group;
        toggle.Changed.Add(on => told.Add($"{name} {(on ? "on" : "off")}"));
        return toggle;
    }

    [Fact]
    public void Code_and_clicks_tell_of_real_changes_only()
    {
        var toggle = Add("Sound");
        toggle.IsOn = true;
        toggle.IsOn = true;
        toggle.Click();
        toggle.IsInteractable = false;
        toggle.Click();
        // The second assignment changes nothing, and the last click meets a toggle that is not
        // interactable, so both stay silent.
        Assert.Equal(["Sound on", "Sound off"], told);
    }

    [Fact]
    public void In_a_group_one_stands_on()
    {
        var group = Canvas.Add<ToggleGroup>();
        var (first, second) = (Add("First", group), Add("Second", group));
        first.Click();
        second.Click();
        second.Click();
        // The old one goes off before the new one is told to be on. Clicking the one that is on
        // leaves it on, without a report.
        Assert.Equal(["First on", "First off", "Second on"], told);
        Assert.True(second.IsOn);
    }
}
