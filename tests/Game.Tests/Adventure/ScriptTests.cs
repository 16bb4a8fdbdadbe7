/*
 * Runs small Lua scripts through `ScriptManager` and checks how they are stepped, how values cross
 * between Lua and C#, how failures are contained and when a script is let go. `Begin` gives a
 * script a few C# functions and starts it; what the script passes to them collects in `said`,
 * which the tests compare after a number of frames. Failures are expected in `Errors` and must not
 * surface as exceptions in the test.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Tavi.Adventure;
using Tavi.Engine;

namespace Tavi.Tests.Adventure;

public class ScriptTests : GameTest
{
    /// <summary>
    /// Takes strings from `say` and tuples from `tell`, in the order of the calls, from all scripts
    /// that one test begins.
    /// </summary>
    readonly List<object> said = [];

    static ScriptManager Scripts => ScriptManager.Instance;

    /// <summary>
    /// The functions have to be registered before `DoScript`, because the outermost lines of the
    /// source run inside that call and may already use them. With `AutoDelete` the script is
    /// disposed when it ends.
    /// </summary>
    ScriptObject Begin(string source)
    {
        var script = new ScriptObject { AutoDelete = true, Name = "Test" };
        script.Initialize();
        script.SetFunction((string text) => said.Add(text), "say");
        script.SetFunction((string text, int whole, float number, bool truth) => said.Add((text, whole, number, truth)), "tell");
        script.SetFunction((int first, params string[] more) => first + more.Length, "count");
        script.SetFunction(static () => new Vector3(1, 2, 3), "place");
        script.SetFunction(static void () => throw new InvalidOperationException("no such thing"), "fail");
        return Scripts.DoScript(script, new TextAsset("Test", Encoding.UTF8.GetBytes(source)));
    }

    [Fact]
    public void A_script_goes_on_once_a_frame_and_leaves_when_it_ends()
    {
        var script = Begin("""
            say "read"
            return function()
              say "one"
              coroutine.yield()
              say "two"
            end
            """);
        // The outermost lines have run at once; the function they return gets its first turn in
        // the next frame.
        Assert.Equal(["read"], said);
        Assert.True(Scripts.IsActiveScript(script));
        Run();
        Assert.Equal(["read", "one"], said);
        // A paused script keeps its place: three frames pass without a word, and the next one goes
        // on behind the yield.
        script.IsThreadPause = true;
        Run(3);
        script.IsThreadPause = false;
        Run();
        Assert.Equal(["read", "one", "two"], said);
        Assert.False(script.IsActive() || Scripts.IsActiveScript());
        Assert.True(script.IsDisposed);
    }

    /// <summary>Its interpreter has to be given back first, and would keep the whole game until then.</summary>
    [Fact]
    public void A_script_that_nobody_has_closed_is_forgotten_at_once()
    {
        // The script is made in a method that is not inlined, so that no local of this one still
        // holds it during the collection. As the weak reference tracks resurrection, it would also
        // stay alive for an object that merely waits for its finalizer.
        var script = Leave();
        GC.Collect();
        Assert.False(script.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Leave()
        {
            var script = new ScriptObject();
            script.Initialize();
            return new WeakReference(script, trackResurrection: true);
        }
    }

    [Fact]
    public void Arguments_and_answers_keep_their_kind()
    {
        Begin("""
            return function()
              tell("Grüße", 3.9, 0.5, true)
              say(tostring(count(2, "a", "b")))
              say(tostring(place().y))
              isDone, text = pcall(tell, "too few")
            end
            """);
        var script = Scripts.DoScript(new ScriptObject { Name = "Other" },
            new TextAsset("Other", "x = 3.7 return function() end"u8.ToArray()));
        Run();
        // The whole number loses its fraction, 3.9 to 3; `count` gives 2 plus two further
        // arguments; a float stays a float in Lua and prints as "2.0". The faulty call is caught
        // by `pcall` in the script, so it leaves no error behind.
        Assert.Equal([("Grüße", 3, 0.5f, true), "4", "2.0"], said);
        // These are values of the second script: 3.7 is cut to 3 as a whole number. `y` was not
        // set, and `text` belongs to the first script, so they give null and 0.
        Assert.Equal((3, 3.7, "3.7", null, 0), (
            script.GetIntValue("x"), script.GetDoubleValue("x"), script.GetStringValue("x"), script.GetStringValue("y"),
            script.GetIntValue("text")));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The endless loops also hide in `pcall`, in coroutines and in a sort's comparison, since
    /// catching the error in Lua must not let the script run on. Other cases fail while being read,
    /// exceed the memory, or call a C# function that throws or lacks an argument; where a line is
    /// expected, the message has to name it.
    /// </summary>
    [Theory]
    [InlineData("return function() while true do end end", "Test:1: it runs on")]
    [InlineData("while true do end", "Test:1: it runs on")]
    [InlineData("return function() while true do pcall(function() while true do end end) end end", "runs on")]
    [InlineData("return function() while true do coroutine.resume(coroutine.create(function() while true do end end)) end end", "runs on")]
    [InlineData("return function() table.sort({ 1, 2, 3 }, function() while true do end end) end", "runs on")]
    [InlineData(
        "local function more() while true do pcall(coroutine.wrap(function() more() end)) while true do end end end return more",
        "runs on")]
    [InlineData("return function() local s = 'all' while true do s = s .. s end end", "not enough memory")]
    [InlineData("return function() return ('a'):rep(400):find(('.-'):rep(12) .. 'b') end", "nil value")]
    [InlineData("return function() local a <close> = nil; fail() end", "Test:1: fail failed: no such thing")]
    [InlineData("\nreturn function() tell(1) end", "Test:2: tell failed: its argument 2 is none")]
    [InlineData("return function() nothing() end", "nothing")]
    [InlineData("return function(", "expected")]
    [InlineData("coroutine.yield()", "pauses")]
    [InlineData("return 1", "returns no function")]
    [InlineData("\x1bLua", "binary")]
    public void A_script_that_fails_is_named_and_harms_nobody(string source, string reason)
    {
        var script = Begin(source);
        // Begun after the failing script, this one has to reach its second frame undisturbed. A
        // source that fails while being read is covered as well, because `Begin` still returns its
        // script, marked as failed.
        Begin("return function() coroutine.yield() say 'still here' end");
        Run(3);
        Assert.Contains(reason, Assert.Single(Errors));
        Assert.True(script.HasFailed);
        Assert.Equal(["still here"], said);
        Assert.False(Scripts.IsActiveScript());
    }

    [Fact]
    public void A_script_can_have_threads_of_its_own()
    {
        // The inner yield returns to the caller of `next`, while the outer one ends the frame. "b"
        // therefore comes a frame after "a".
        Begin("""
            return function()
              local next = coroutine.wrap(function() say "a" coroutine.yield() say "b" end)
              next()
              coroutine.yield()
              next()
            end
            """);
        Run();
        Assert.Equal(["a"], said);
        Run();
        Assert.Equal(["a", "b"], said);
        Assert.Empty(Errors);
    }

    /// <summary>A long scene must not count as an endless loop.</summary>
    [Fact]
    public void Many_short_pieces_are_no_endless_loop()
    {
        // Forty pieces of 200,000 rounds make 8 million in all, but a pause lies between them, and
        // what counts is the length of one piece. The pieces take forty frames and the last word
        // the forty-first.
        Begin("""
            return function()
              for _ = 1, 40 do
                for _ = 1, 200000 do end
                coroutine.yield()
              end
              say "done"
            end
            """);
        Run(41);
        Assert.Equal(["done"], said);
    }

    [Fact]
    public void Nothing_of_the_machine_is_within_reach()
    {
        Begin("""
            return function()
              for _, name in ipairs { "io", "os", "debug", "package", "require", "load", "loadfile", "dofile", "setmetatable", "print" } do
                if _G[name] then say(name) end
              end
            end
            """);
        Run();
        Assert.Empty(said);
    }

    /// <summary>A script may end the scene, and with it itself.</summary>
    [Fact]
    public void A_script_can_be_thrown_away_while_it_runs()
    {
        var script = Begin("return function() stop() say 'the rest' coroutine.yield() say 'never' end");
        // Registering it this late is fine, as the function that calls it first runs in the next
        // frame. Disposing during that turn lets the turn finish, so "the rest" is said, but the
        // script is not resumed after its yield. A disposed script answers with null.
        script.SetFunction(script.Dispose, "stop");
        Run(3);
        Assert.Equal(["the rest"], said);
        Assert.Null(script.GetStringValue("say"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Functions_of_a_script_run_as_threads_of_their_own()
    {
        var script = Scripts.DoStream(new TextAsset("Setting", """
            function Setting_1() steps = 1 coroutine.yield() steps = 2 end
            function AdvAwake() coroutine.yield() awake = true end
            """u8.ToArray()), bIsAutoDelete: false);
        // `Call` carries the function through its pause to the end, so `awake` is already true. A
        // thread from `StartThread` moves one piece with each `Resume` instead.
        script.Call("AdvAwake");
        var thread = script.StartThread("Setting_1")!;
        thread.Resume();
        Assert.Equal((1, true, ScriptThreadState.Suspended), (script.GetIntValue("steps"), script.GetBoolValue("awake"), thread.State));
        thread.Resume();
        Assert.Equal((2, ScriptThreadState.Dead), (script.GetIntValue("steps"), thread.State));
        Assert.Null(script.StartThread("Setting_2"));
        // Without automatic deletion the script stays active after its functions have ended, until
        // it is removed by hand.
        Assert.True(Scripts.IsActiveScript());
        Scripts.RemoveScript(script);
        Assert.False(Scripts.IsActiveScript());
    }

    /// <summary>Most of a scene is waiting for the player.</summary>
    [Fact]
    public void Whoever_waits_leaves_no_garbage()
    {
        var script = Begin("return function() while not isDone() do coroutine.yield() end end");
        script.SetFunction(static () => false, "isDone");
        // The first rounds are not measured, because compiling and first use may allocate. After
        // them a thousand waiting turns must not allocate a single byte on this thread.
        for (var i = 0; i < 50; i++)
            script.Run();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++)
            script.Run();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
