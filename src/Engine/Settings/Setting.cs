/*
 * Reads and writes one marked member of any owner by reflection; SettingTable makes one for each
 * and compiles its copying from them.
 */
using System.Reflection;

namespace Tavi.Engine;

/// <summary>One value of a component or data record that content can set.</summary>
public sealed class Setting
{
    /// <summary>
    /// Always a field or a property, as SettingAttribute allows no other target; the casts below
    /// rely on it.
    /// </summary>
    readonly MemberInfo member;

    internal Setting(MemberInfo member) => this.member = member;

    public string Name => member.Name;

    public Type Type => member is FieldInfo plain ? plain.FieldType : ((PropertyInfo)member).PropertyType;

    internal MemberInfo Member => member;

    public object? Get(object owner) => member is FieldInfo plain ? plain.GetValue(owner) : ((PropertyInfo)member).GetValue(owner);

    public void Set(object owner, object? value)
    {
        // Private setters work too, because SettingTable takes each member from its declaring
        // class.
        if (member is FieldInfo plain)
            plain.SetValue(owner, value);
        else
            ((PropertyInfo)member).SetValue(owner, value);
    }
}
