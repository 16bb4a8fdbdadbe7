using System.Collections;
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Tavi.Engine;

/// <summary>The settings of a class, base classes first, and a quick way to copy them all from one instance to another.</summary>
public sealed class SettingTable
{
    static readonly ConcurrentDictionary<Type, SettingTable> Known = new();

    readonly Type type;
    readonly Dictionary<string, Setting> byName = [];
    Action<object, object>? copy;

    SettingTable(Type type)
    {
        this.type = type;
        var line = new Stack<Type>();
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType)
            line.Push(at);
        foreach (var level in line)
            foreach (var member in level.GetMembers(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (member.IsDefined(typeof(SettingAttribute)))
                    byName[member.Name] = new Setting(member);
        All = [.. byName.Values];
    }

    public IReadOnlyList<Setting> All { get; }

    public static SettingTable Of(Type type) => Known.GetOrAdd(type, static t => new SettingTable(t));

    public Setting? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>
    /// Copies every setting. References within a tree that is being copied lead to the copies; lists and plain records are copied,
    /// assets and everything else are shared.
    /// </summary>
    internal void Copy(object from, object to) => (copy ??= Compile())(from, to);

    Action<object, object> Compile()
    {
        var (from, to) = (Expression.Parameter(typeof(object)), Expression.Parameter(typeof(object)));
        var (source, target) = (Expression.Convert(from, type), Expression.Convert(to, type));
        var steps = new List<Expression> { Expression.Empty() };
        foreach (var setting in All)
        {
            // A property is set through the class that declares it: its setter may be private there.
            var member = setting.Member;
            var value = (Expression)Expression.MakeMemberAccess(Expression.Convert(source, member.DeclaringType!), member);
            if (!IsShared(setting.Type))
                value = Expression.Convert(Expression.Call(CopyMethod, Expression.Convert(value, typeof(object))), setting.Type);
            steps.Add(Expression.Assign(Expression.MakeMemberAccess(Expression.Convert(target, member.DeclaringType!), member), value));
        }
        return Expression.Lambda<Action<object, object>>(Expression.Block(steps), from, to).Compile();
    }

    static readonly MethodInfo CopyMethod =
        typeof(SettingTable).GetMethod(nameof(CopyValue), BindingFlags.Static | BindingFlags.NonPublic)!;

    /// <summary>True for values that no copy needs of its own: numbers, texts, structs without references, delegates, assets.</summary>
    static bool IsShared(Type type) =>
        type.IsValueType || type == typeof(string) || typeof(Delegate).IsAssignableFrom(type) || typeof(IAsset).IsAssignableFrom(type);

    static object? CopyValue(object? value)
    {
        switch (value)
        {
            case null or string or IAsset or ValueType or Delegate:
                return value;
            case SceneObject or Component or Transform:
                return Twin(value);
            case ICopiedSetting own:
                return own.CopyFor(Twin);
            case Array array:
                var copied = (Array)array.Clone();
                if (!IsShared(array.GetType().GetElementType()!))
                    for (var i = 0; i < copied.Length; i++)
                        copied.SetValue(CopyValue(copied.GetValue(i)), i);
                return copied;
            case IList list:
                var added = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    added.Add(CopyValue(item));
                return added;
        }
        var table = Of(value.GetType());
        if (table.All.Count == 0)
            return value;
        var record = Activator.CreateInstance(value.GetType())!;
        table.Copy(value, record);
        return record;
    }

    static object? Twin(object? value) => value switch
    {
        SceneObject thing => thing.Twin ?? thing,
        Transform place => (place.Object.Twin ?? place.Object).Transform,
        Component component => component.Twin ?? component,
        _ => value
    };
}
