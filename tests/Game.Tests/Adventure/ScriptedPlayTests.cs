/*
 * Plays Lua scripts inside the running adventure, which a `Journey` starts and steps frame by
 * frame. `Play` wraps a source in the prelude `Wait`, hands it to `ScriptManager` and steps until
 * it has ended; a failed `assert` in Lua shows up in the journey's errors. Tests that need a
 * player's hand or want to watch each frame hook into `Stepping`.
 */
using System.Numerics;
using System.Text;
using Tavi.Adventure;
using Tavi.Drive;
using Tavi.Engine;

namespace Tavi.Tests.Adventure;

/// <summary>Scripts lead the running adventure by commands that no scene of the game needs yet. They hold their own assertions.</summary>
public sealed class ScriptedPlayTests : IDisposable
{
    /// <summary>
    /// Ends with an open function, which `Play` closes. `waitFor` asks once a frame and gives up
    /// after 1200 frames, so a condition that is not met fails the test instead of hanging it;
    /// level 2 puts the blame on the line that waited.
    /// </summary>
    const string Wait = """
        local function waitFor(isDone, ...)
          for _ = 1, 1200 do
            if isDone(...) then return end
            coroutine.yield()
          end
          error("nothing comes of it", 2)
        end
        return function()
        """;

    readonly Journey journey = new(new JourneyOptions());

    public ScriptedPlayTests() => journey.Take("scene", "adventure");

    public static TheoryData<string> Files => [.. Directory.GetFiles(Folder, "*.lua").Select(static file => Path.GetFileName(file))];

    static string Folder => Path.Combine(AppContext.BaseDirectory, "Adventure", "Scripts");

    static AdventureManager Hub => AdventureManager.Instance;

    public void Dispose() => journey.Dispose();

    void Play(string source)
    {
        // On one line, so that the lines of the log are those of the file.
        var text = $"{Wait.ReplaceLineEndings(" ")} {source}\nend";
        var script = ScriptManager.Instance.DoScript(new TextAsset("Trial", Encoding.UTF8.GetBytes(text)), bIsAutoDelete: true);
        // The closing `end` stands on its own line, as a comment at the end of the source would
        // swallow it otherwise.
        while (script.IsActive())
            journey.Step();
    }

    [Theory]
    [MemberData(nameof(Files))]
    public void Commands_do_what_they_say(string file)
    {
        Play(File.ReadAllText(Path.Combine(Folder, file)));
        Assert.Empty(journey.Errors);
    }

    [Fact]
    public void In_a_lesson_the_player_taps_whom_the_script_leaves_awake()
    {
        var people = Hub.AdventureScene!.MainPartInfoHolderManager!.InfoHolders;
        Hub.Scenes.After = AfterScene.Here;
        journey.Stepping = run =>
        {
            run();
            // Each person gets twenty frames in turn, pressed for the first ten and released for
            // the rest, which makes one tap. With three people, frame 45 presses on the third: 45
            // / 20 is 2, and 45 % 20 is 5.
            var (person, isPressed) = (people[(int)(journey.World.Clock.Frame / 20 % people.Count)], journey.World.Clock.Frame % 20 < 10);
            journey.World.Input.Point(Camera.Main!.WorldToScreen(person.Transform.Position + new Vector3(0, 2, 0)), isPressed);
        };
        // The taps go round all people, but just the last one's collider is switched on again, so
        // the first ID to be reported has to be that one.
        Play($"""
            SetAdvAllButtonActive(false)
            SetMainPartObjectColliderActive("{people[^1].Info.InfoID}", true)
            waitFor(function() return GetNowClickMainPartObjectID() ~= "" end)
            assert(GetNowClickMainPartObjectID() == "{people[^1].Info.InfoID}")
            """);
        Assert.Empty(journey.Errors);
    }

    /// <summary>The next mission is on offer once this one has ended; the other one is not.</summary>
    [Theory]
    [InlineData("DoScenarioLuaScriptOneShot", "SI_S001_F000_E001_C070", true)]
    [InlineData("DoScenarioLuaScriptOneShot", "SI_S001_F000_E001_C100", false)]
    [InlineData("ForceDoScenarioLuaScript", "SI_S001_F000_E001_C070", true)]
    public void A_scene_leads_to_another_or_back_to_the_place(string command, string next, bool begins)
    {
        journey.Take("have", "9", "ideas");
        journey.Take("tap", "Mission_Button");
        journey.Take("tap", "Start_Button");
        journey.Take("read", "3");
        var played = new HashSet<string>();
        journey.Stepping = run =>
        {
            run();
            // Noted in each step, because the next scene is already over when the test looks. Both
            // outcomes end at the place, so the IDs are what tells them apart.
            played.Add(Hub.Scenes.PlayingScenarioID);
        };
        Play($"{command}('{next}', true, true)");
        journey.Take("read");
        journey.Take("scene", "adventure");
        Assert.Equal((begins, ePartState.MainPart), (played.Contains(next), Hub.Parts.GetPartState()));
    }
}
