using KeraLua;

namespace Tavi.Adventure;

/// <summary>A function of a script on its way: each resume runs it to its next pause, until it ends or fails.</summary>
public sealed class ScriptThread
{
    readonly ScriptObject script;
    readonly Lua lua;
    int results;

    /// <summary>Takes the function from the top of the script's stack.</summary>
    internal ScriptThread(ScriptObject script, Lua main)
    {
        (this.script, lua) = (script, main.NewThread());
        // Known to the registry, or the interpreter would clear it away.
        main.Ref(LuaRegistry.Index);
        main.XMove(lua, 1);
    }

    public ScriptThreadState State { get; private set; }

    public bool HasFailed { get; private set; }

    /// <summary>Runs it to its next pause. Nothing happens once it has ended.</summary>
    public void Resume()
    {
        if (State is ScriptThreadState.Dead or ScriptThreadState.Running || script.IsDisposed)
            return;
        State = ScriptThreadState.Running;
        var status = script.Resume(lua, out results);
        State = status == LuaStatus.Yield ? ScriptThreadState.Suspended : ScriptThreadState.Dead;
        HasFailed = status is not (LuaStatus.OK or LuaStatus.Yield);
        if (status == LuaStatus.Yield && !script.IsDisposed)
            lua.Pop(results);
    }

    /// <summary>Runs it to its end at once, whatever it waits for.</summary>
    public void RunToEnd()
    {
        const int mostPauses = 1000;
        for (var i = 0; i < mostPauses && State != ScriptThreadState.Dead; i++)
            Resume();
    }

    /// <summary>Moves what it has returned onto another stack and tells how much it was.</summary>
    internal int GiveResults(Lua other)
    {
        lua.XMove(other, results);
        return results;
    }
}
