using System.Reflection;
using System.Runtime.CompilerServices;
using Tavi.Engine;

namespace Tavi;

/// <summary>
/// Compiles the program's own code beside the first screens. Otherwise each part is compiled when it is first needed, and the picture
/// stops for a moment whenever something is opened for the first time.
/// </summary>
static class WarmUp
{
    public static void Start(params Assembly[] code) =>
        new Thread(() => Compile(code)) { IsBackground = true, Name = "Warm-up", Priority = ThreadPriority.BelowNormal }.Start();

    static void Compile(Assembly[] code)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static
            | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        try
        {
            foreach (var type in code.SelectMany(static assembly => assembly.GetTypes()))
                if (!type.ContainsGenericParameters && !type.IsSubclassOf(typeof(Delegate)))
                    foreach (var method in type.GetMembers(Own).OfType<MethodBase>())
                        if (!method.IsAbstract && !method.ContainsGenericParameters)
                            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception failure)
        {
            // The game runs without it, only less smoothly at first.
            Log.Warning("The warm-up has ended early", failure);
        }
    }
}
