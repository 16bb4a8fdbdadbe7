/*
 * Lets a Lua script call a C# command: Run reads the arguments from the Lua stack, calls the
 * method on its target and pushes the answer. ReadArguments shapes the values to the parameters,
 * with Read converting each one, and Push turns the result into a Lua value. An argument of the
 * wrong kind ends the call with a ScriptMistake before the command runs.
 */
using System.Numerics;
using System.Reflection;
using KeraLua;

namespace Tavi.Adventure;

/// <summary>A command with the object that carries it out.</summary>
sealed class ScriptFunction(ScriptCommand command, object? target)
{
    /// <summary>
    /// Made once for each command and used again for each call.
    /// </summary>
    readonly MethodInvoker invoker = MethodInvoker.Create(command.Method);
    readonly bool lasts = command.Lasts;

    // Scripts ask these again and again while they wait; the general way would leave garbage in every frame.
    readonly Func<bool>? question = command is { Arguments.Count: 0 } && command.Method.ReturnType == typeof(bool)
        ? command.Method.CreateDelegate<Func<bool>>(target)
        : null;

    public string Name => command.Name;

    /// <summary>Takes the arguments from the stack and leaves exactly one answer there.</summary>
    public void Run(Lua lua, int firstArgument)
    {
        // Questions come first, so they are answered in album mode too. A lasting command is
        // skipped there before its arguments are read, and answers nil.
        if (question is not null)
            lua.PushBoolean(question());
        else if (lasts && AdventureManager.GetInstance()?.Scenes.IsDoScriptAlbumMode == true)
            lua.PushNil();
        else
            Push(lua, invoker.Invoke(target, ReadArguments(lua, firstArgument).AsSpan()));
    }

    object?[] ReadArguments(Lua lua, int first)
    {
        var values = new object?[command.Arguments.Count];
        for (var i = 0; i < values.Length; i++)
        {
            var kind = ScriptCommand.KindOf(command.Arguments[i]);
            if (!command.HasTail || i < values.Length - 1)
            {
                values[i] = Read(lua, first + i, kind, i + 1);
                continue;
            }
            // The tail needs an array of its own kind, since the method takes int[] and not
            // object[]. With first = 1 and the call (true, 4, 7), i is 1 and the length is 3 - 1 -
            // 1 + 1 = 2. With nothing left it is empty.
            var tail = Array.CreateInstance(kind, Math.Max(0, lua.GetTop() - first - i + 1));
            for (var j = 0; j < tail.Length; j++)
                tail.SetValue(Read(lua, first + i + j, kind, i + j + 1), j);
            values[i] = tail;
        }
        return values;
    }

    /// <summary>
    /// Kinds must match, except that text also takes a number. Whole numbers lose their fraction,
    /// so 2.9 becomes 2, and are held within the range of int.
    /// </summary>
    object Read(Lua lua, int at, Type kind, int number) => (lua.Type(at), Type.GetTypeCode(kind)) switch
    {
        (KeraLua.LuaType.Boolean, TypeCode.Boolean) => lua.ToBoolean(at),
        (KeraLua.LuaType.Number, TypeCode.Int32) => (int)Math.Clamp(lua.ToNumber(at), int.MinValue, int.MaxValue),
        (KeraLua.LuaType.Number, TypeCode.Single) => (float)lua.ToNumber(at),
        (KeraLua.LuaType.String or KeraLua.LuaType.Number, TypeCode.String) => lua.ToString(at, callMetamethod: false),
        // A text that is not there.
        (KeraLua.LuaType.Nil, TypeCode.String) => "",
        var (given, _) => throw new ScriptMistake($"its argument {number} is {given.ToString().ToLowerInvariant()}: {command}")
    };

    static void Push(Lua lua, object? result)
    {
        switch (result)
        {
            case bool truth:
                lua.PushBoolean(truth);
                break;
            case int number:
                lua.PushInteger(number);
                break;
            case float number:
                lua.PushNumber(number);
                break;
            case string text:
                lua.PushString(text);
                break;
            case Vector3 place:
                lua.CreateTable(0, 3);
                Set("x", place.X);
                Set("y", place.Y);
                Set("z", place.Z);
                break;
            // A command that returns nothing ends here, and so does a null text.
            default:
                lua.PushNil();
                break;
        }

        void Set(string name, float value)
        {
            // The value now lies on top with the table below it at -2; SetField takes the value
            // off, which leaves the table on top.
            lua.PushNumber(value);
            lua.SetField(-2, name);
        }
    }
}

/// <summary>A script calls a command in a way that cannot be meant.</summary>
sealed class ScriptMistake(string message) : Exception(message);
