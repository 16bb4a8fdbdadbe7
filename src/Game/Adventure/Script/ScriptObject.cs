using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using KeraLua;

namespace Tavi.Adventure;

/// <summary>
/// A script with an interpreter of its own. It can compute, pause and call commands, and nothing else: no files, no code that it makes
/// itself, no endless loop. When it fails the log names the line, and it is over.
/// </summary>
public sealed class ScriptObject : IDisposable
{
    /// <summary>
    /// So many instructions a script may take to its next pause, or so much time, as some move many megabytes. It is looked at after each
    /// thousand.
    /// </summary>
    const int Patience = 1_000_000, Look = 1000;

    static readonly TimeSpan LongestPiece = TimeSpan.FromSeconds(3);

    /// <summary>Bytes that a script may hold. The longest scene takes a hundredth of them.</summary>
    const long MostMemory = 32 * 1024 * 1024;

    /// <summary>
    /// Takes away what compiles code, reads files, or may work for years within one instruction. Whoever comes back from a thread of the
    /// script's own asks whether it was cut.
    /// </summary>
    const string Fence = """
        local back = ...
        for _, name in ipairs {
          "collectgarbage", "dofile", "getmetatable", "load", "loadfile", "print", "setmetatable", "warn", "xpcall"
        } do
          _G[name] = nil
        end
        for _, name in ipairs { "dump", "find", "gmatch", "gsub", "match", "rep" } do
          string[name] = nil
        end
        table.move = nil
        local create, resume, error = coroutine.create, coroutine.resume, error
        local function pass(...) back() return ... end
        local function open(isDone, ...)
          if not isDone then error(..., 0) end
          return ...
        end
        coroutine.resume = function(...) return pass(resume(...)) end
        coroutine.wrap = function(body)
          local thread = create(body)
          return function(...) return open(pass(resume(thread, ...))) end
        end
        """;

    /// <summary>An error must not jump over managed code, so what a command answers is looked at here.</summary>
    const string Binder = """
        local call, number, names = ...
        for i = 1, #names do
          local at = number + i - 1
          _G[names[i]] = function(...)
            local isDone, answer = call(at, ...)
            if not isDone then error(answer, 2) end
            return answer
          end
        end
        """;

    /// <summary>
    /// As a hook for every instruction it ends a script for sure: whatever catches the error meets the next one.
    /// </summary>
    static readonly LuaHookFunction Stop = Marshal.GetDelegateForFunctionPointer<LuaHookFunction>(
        NativeLibrary.GetExport(NativeLibrary.Load("lua54", typeof(Lua).Assembly, null), "lua_error"));

    // The interpreter calls these for as long as it lives.
    readonly LuaFunction call, back;
    readonly LuaHookFunction watch;
    readonly List<ScriptFunction> functions = [];
    Interpreter? lua;
    Lua? running;
    int spent;
    long since;
    string? cutAt;
    Exception? cause;
    bool isDropped;

    public ScriptObject() => (call, back, watch) = (Call, Back, Watch);

    /// <summary>For the log; the file from which the script came.</summary>
    public string Name { get; set; } = "script";

    /// <summary>What is resumed each frame; none for a script that only defines functions.</summary>
    public ScriptThread? Thread { get; private set; }

    /// <summary>Dead once the script has ended. Whoever owns a script without a thread says so.</summary>
    public ScriptThreadState ThreadState { get; set; }

    /// <summary>It could not be read, or a mistake has ended it.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>The manager drops it once it has ended.</summary>
    public bool AutoDelete { get; set; }

    /// <summary>While it is set the script stands still.</summary>
    public bool IsThreadPause { get; set; }

    /// <summary>Only tells the script, as its number "isWait".</summary>
    public bool Pause
    {
        get;
        set
        {
            field = value;
            lua?.PushInteger(value ? 1 : 0);
            lua?.SetGlobal("isWait");
        }
    }

    /// <summary>How many interpreters there are.</summary>
    public static int Interpreters { get; private set; }

    /// <summary>Its interpreter has been given back.</summary>
    public bool IsDisposed => lua is null;

    /// <summary>Makes the interpreter with all commands; without a hub there are none.</summary>
    public void Initialize() => Initialize(AdventureManager.GetInstance()?.GetLuaEventController());

    /// <param name="bridge">What carries out the commands.</param>
    public void Initialize(LuaEventController? bridge)
    {
        if (lua is not null)
            return;
        lua = new Interpreter { Encoding = Encoding.UTF8 };
        Interpreters++;
        lua.OpenBasicLibrary();
        lua.OpenCoroutineLibrary();
        lua.OpenStringLibrary();
        lua.OpenTableLibrary();
        lua.OpenMathLibrary();
        lua.LoadString(Fence);
        lua.PushCFunction(back);
        lua.PCall(1, 0, 0);
        lua.SetHook(watch, LuaHookMask.Count, Look);
        if (bridge is not null)
            Bind(bridge.Functions);
    }

    /// <summary>Gives the script a function of the host, in place of what had that name.</summary>
    public void SetFunction(Delegate setAction, string stFuncName) =>
        Bind([new ScriptFunction(new ScriptCommand(stFuncName, setAction.Method), setAction.Target)]);

    void Bind(IReadOnlyCollection<ScriptFunction> more)
    {
        lua!.LoadString(Binder);
        lua.PushCFunction(call);
        lua.PushInteger(functions.Count);
        lua.CreateTable(more.Count, 0);
        foreach (var (at, function) in more.Index())
        {
            lua.PushString(function.Name);
            lua.RawSetInteger(-2, at + 1);
        }
        lua.PCall(3, 0, 0);
        functions.AddRange(more);
    }

    /// <summary>Runs a chunk; the function that it returns is the script's body. False when there is none.</summary>
    public bool DoScript(byte[] chunk)
    {
        if (!Load(chunk, out var results))
            return false;
        if (results == 0 || !lua!.IsFunction(-1))
            return Fail("it returns no function");
        (Thread, ThreadState) = (new ScriptThread(this, lua!), ScriptThreadState.NotStarted);
        return true;
    }

    /// <summary>Runs a chunk that only defines functions.</summary>
    public bool DoStream(byte[] chunk) => Load(chunk, out _);

    /// <summary>Leaves what the chunk returns on the stack.</summary>
    bool Load(byte[] chunk, out int results)
    {
        Initialize();
        results = 0;
        lua!.SetTop(0);
        // Only text: the interpreter believes whatever a compiled chunk says.
        if (lua.LoadBuffer(chunk, "=" + Name, "t") != LuaStatus.OK)
            return Fail(lua.ToString(-1));
        var top = new ScriptThread(this, lua);
        top.Resume();
        if (top.HasFailed)
            return false;
        if (top.State != ScriptThreadState.Dead)
            return Fail("it pauses before it has begun");
        results = top.GiveResults(lua);
        return true;
    }

    /// <summary>A function of the script as a thread of its own; none where the script has no such function.</summary>
    public ScriptThread? StartThread(string name)
    {
        lua?.GetGlobal(name);
        if (lua?.IsFunction(-1) == true)
            return new ScriptThread(this, lua);
        lua?.Pop(1);
        return null;
    }

    /// <summary>Runs a function of the script to its end at once, if there is one.</summary>
    public void Call(string name) => StartThread(name)?.RunToEnd();

    /// <summary>Runs the script to its next pause.</summary>
    public void Run()
    {
        if (ThreadState == ScriptThreadState.Dead || IsThreadPause || Thread is null)
            return;
        Thread.Resume();
        ThreadState = Thread.State;
    }

    public bool IsActive() => ThreadState != ScriptThreadState.Dead;

    /// <summary>
    /// Counts its memory. One that nobody has closed gives that back once it has been collected, so it must not know its script: the whole
    /// game would stay as long.
    /// </summary>
    sealed class Interpreter : Lua
    {
        readonly LuaAlloc memory, counter;
        long held;

        public Interpreter() : base(openLibs: false)
        {
            var place = IntPtr.Zero;
            (memory, counter) = (GetAllocFunction(ref place), Allocate);
            SetAllocFunction(counter, ref place);
        }

        /// <summary>Only a script's own instructions may be refused memory: that error must not jump over managed code either.</summary>
        public bool IsLimited { get; set; }

        /// <param name="size">What was held there; for something new, its kind.</param>
        IntPtr Allocate(IntPtr place, IntPtr known, UIntPtr size, UIntPtr wanted)
        {
            var more = (long)wanted - (known == IntPtr.Zero ? 0 : (long)size);
            if (IsLimited && more > 0 && held + more > MostMemory)
                return IntPtr.Zero;
            held += more;
            return memory(place, known, size, wanted);
        }
    }

    // ---- values that scripts and host share

    public double GetDoubleValue(string key) => Get(key, static lua => lua.ToNumber(-1));

    public int GetIntValue(string key) => (int)GetDoubleValue(key);

    public string? GetStringValue(string key) => Get(key, static lua => lua.ToString(-1, callMetamethod: false));

    public bool GetBoolValue(string key) => Get(key, static lua => lua.ToBoolean(-1));

    public void SetValue(string key, bool value)
    {
        lua?.PushBoolean(value);
        lua?.SetGlobal(key);
    }

    T? Get<T>(string key, Func<Lua, T?> read)
    {
        if (lua is null)
            return default;
        lua.GetGlobal(key);
        var value = read(lua);
        lua.Pop(1);
        return value;
    }

    // ---- the interpreter's side

    internal LuaStatus Resume(Lua thread, out int results)
    {
        var outer = running;
        (running, cutAt, cause) = (thread, null, null);
        (spent, since) = (0, Stopwatch.GetTimestamp());
        var wasLimited = lua!.IsLimited;
        lua.IsLimited = true;
        var status = thread.Resume(lua, 0, out results);
        (running, lua.IsLimited) = (outer, wasLimited);
        if (status is not (LuaStatus.OK or LuaStatus.Yield))
            Fail($"{(cutAt is null ? thread.ToString(-1) : cutAt + "it runs on and on")}\n{FindWay(thread)}");
        if (isDropped)
            Dispose();
        return status;
    }

    /// <summary>The lines that led to where a thread has stopped.</summary>
    string FindWay(Lua thread)
    {
        lua!.Traceback(thread, 0);
        var way = lua.ToString(-1);
        lua.Pop(1);
        return way;
    }

    int Call(IntPtr state)
    {
        // Only threads that were begun here run scripts; looking one up would make garbage.
        var at = running?.Handle == state ? running : Lua.FromIntPtr(state);
        var number = (int)at.ToInteger(1);
        lua!.IsLimited = false;
        try
        {
            functions[number].Run(at, 2);
            at.PushBoolean(true);
            at.Insert(-2);
        }
        catch (Exception failure)
        {
            cause = failure is ScriptMistake ? null : failure;
            at.SetTop(0);
            at.PushBoolean(false);
            at.PushString($"{functions[number].Name} failed: {failure.Message}");
        }
        lua.IsLimited = true;
        return 2;
    }

    /// <summary>A thread that the script has made itself has paused or ended. If it was cut, so is whoever has resumed it.</summary>
    int Back(IntPtr state)
    {
        if (cutAt is not null)
            Lua.FromIntPtr(state).SetHook(Stop, LuaHookMask.Count, 1);
        return 0;
    }

    void Watch(IntPtr state, IntPtr _)
    {
        // Commands are bound before any script runs.
        if (running is null || cutAt is null && (spent += Look) < Patience && Stopwatch.GetElapsedTime(since) < LongestPiece)
            return;
        lua!.IsLimited = false;
        var at = Lua.FromIntPtr(state);
        at.Where(0);
        cutAt ??= at.ToString(-1);
        at.Pop(1);
        lua.IsLimited = true;
        at.SetHook(Stop, LuaHookMask.Count, 1);
        // It may be a thread that the script has made itself: then whoever resumes it ends as well.
        running?.SetHook(Stop, LuaHookMask.Count, 1);
    }

    /// <summary>It is over, with a word in the log. Always false, for whoever is asked whether it went well.</summary>
    bool Fail(string? reason)
    {
        Log.Error($"The script {Name} has failed: {reason}", cause);
        (HasFailed, ThreadState) = (true, ScriptThreadState.Dead);
        return false;
    }

    /// <summary>Ends the interpreter. One that is running just now ends at its next pause.</summary>
    public void Dispose()
    {
        isDropped = true;
        ThreadState = ScriptThreadState.Dead;
        if (running is not null || lua is null)
            return;
        lua.Dispose();
        lua = null;
        Interpreters--;
    }
}
