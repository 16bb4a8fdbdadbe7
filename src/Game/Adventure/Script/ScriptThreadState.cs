/*
 * A new ScriptThread has NotStarted, the zero value; Resume moves it on.
 */
namespace Tavi.Adventure;

public enum ScriptThreadState
{
    NotStarted, Suspended, Running, Dead
}
