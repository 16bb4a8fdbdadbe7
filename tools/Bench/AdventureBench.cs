/*
 * Measures the adventure in two halves. The first drives a journey through a change of area and
 * the start of a mission, and reports game seconds and the longest frame of each. The second
 * restarts, fills the garden with five people and compares the engine's frame with the same quads
 * drawn by hand, then counts the bytes a frame allocates. Run is an iterator, so each measurement
 * happens only when its result is asked for, and the journey lives until the enumeration ends.
 */
using System.Diagnostics;
using Tavi.Adventure;
using Tavi.Drive;
using Tavi.Engine.Desktop;

namespace Tavi.Bench;

/// <summary>
/// A full place in which the player only looks around, against the same quads drawn by hand; and how long the ways of the adventure take.
/// </summary>
static class AdventureBench
{
    /// <summary>
    /// The first 120 frames only warm up; the sums cover the 600 after them.
    /// </summary>
    const int Width = 480, Height = 270, WarmUp = 120, Frames = 600;

    static AdventureManager Hub => AdventureManager.Instance;

    public static IEnumerable<(string, double)> Run()
    {
        using var journey = new Journey(new JourneyOptions());
        journey.Take("seed", "3");
        journey.Take("scene", "adventure");
        var (place, longest) = Time(journey, static () => Hub.Parts.ChangeArea("AREA_0001"), Hub.Parts.CheckChangeAreaDone);
        yield return ("place-s", place);
        yield return ("place-longest-frame-ms", longest);
        // Its first speaker stands there already; others have to walk in first.
        journey.Take("story", "10001050");
        Hub.SetSequence(SequenceType.Setting);
        journey.Take("wait", "2");
        var mission = Hub.AdvParameter.CopyScenarioInfoList()[0];
        // The mission costs ideas, so the player gets as many as it asks for before the button is
        // tapped.
        journey.Take("have", $"{mission.IdeaPoint}", "ideas");
        journey.Take("tap", "Mission_Button");
        journey.Take("wait", "1");
        (place, longest) = Time(
            journey, static () => Hub.UI!.PopupUI.Get<UIMissionDialog>()!.Center!.TapAction(),
            static () => Hub.UI!.ScenarioPartUI.Messages.Shown.Sentence.Length > 0);
        yield return ("mission-s", place);
        yield return ("mission-longest-frame-ms", longest);
        // The mission has changed the state of the adventure, so the second half begins afresh.
        journey.Take("restart");
        journey.Take("scene", "adventure");

        // The game, the window and the quads by hand get the same size, or the ratio would compare
        // different numbers of pixels.
        journey.Take("size", $"{Width}", $"{Height}");
        Invite(journey);
        using var window = DesktopWindow.Offscreen(Width, Height);
        window.Show(journey.World);
        window.TakePicture(journey.World);
        using var byHand = new QuadsByHand(window.Device, Width, Height);
        var (engine, hand) = (0.0, 0.0);
        for (var frame = -WarmUp; frame < Frames; frame++)
        {
            // Both ways are measured in turn within each frame, so that a busy spell of the
            // machine weighs on both.
            var own = Timing.Measure(() => journey.World.Step(1 / 60f), 1).Milliseconds;
            // The quads are taken over from the painter outside the measured time, so only the
            // drawing counts for the other side.
            byHand.Take(window.View.Painter);
            var other = Timing.Measure(byHand.Draw, 1).Milliseconds;
            // Frames with a negative number are the warm-up and add nothing.
            if (frame >= 0)
                (engine, hand) = (engine + own, hand + other);
        }
        yield return ("adventure-ratio", engine / hand);
        // Now and then somebody speaks, or a coin glitters: the others count.
        yield return ("adventure-bytes",
            Timing.Median(Enumerable.Range(0, 300).Select(_ => Timing.Measure(() => journey.World.Step(1 / 60f), 1).Bytes)));
    }

    /// <summary>Five people in the garden.</summary>
    static void Invite(Journey journey)
    {
        Hub.Parts.ChangeArea("AREA_0001");
        journey.Take("wait", "1");
        // Whoever is there already goes first, so that exactly the five invited ones remain.
        foreach (var info in Hub.AdvParameter.CopyMainPartObjectInfoList())
            Hub.AdvParameter.RemoveMainPartObjectInfo(info.InfoID);
        var area = Hub.GetLuaEventController()!.Get<AreaCommands>();
        // The index starts at 0, so the people are CHR0001 to CHR0005. Two of them share
        // Pos_Right.
        foreach (var (number, spot) in new[] { "Pos_Coin1", "Pos_Left", "Pos_Center", "Pos_Right", "Pos_Right" }.Index())
            area.AddDeployAreaCharacterData(spot, $"CHR{number + 1:D4}", number, "", "", "", $"{number}");
        area.DoDeployAreaData();
        journey.Take("wait", "2");
        // A place with fewer people, or one that still blocks the player, would give figures that
        // look good but mean nothing, so the run stops instead.
        if (Hub.AdventureScene!.MainPartInfoHolderManager!.InfoHolders.Count != 5 || !Hub.Gate.CanUserAction())
            throw new InvalidOperationException("The place is not as it should be.");
    }

    /// <summary>Seconds of game time until something holds, and the longest frame on the way.</summary>
    static (double Seconds, double LongestFrame) Time(Journey journey, Action begin, Func<bool> isDone)
    {
        // Two clocks are in use: the result's seconds are the journey's own time, while the
        // longest frame is real time in milliseconds. If it is done right after begin, no frame
        // runs and both are 0.
        var (from, longest) = (journey.Time, 0.0);
        begin();
        while (!isDone())
        {
            var clock = Stopwatch.StartNew();
            journey.Step();
            longest = Math.Max(longest, clock.Elapsed.TotalMilliseconds);
        }
        return (journey.Time - from, longest);
    }
}
