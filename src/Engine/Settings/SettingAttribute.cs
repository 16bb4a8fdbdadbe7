namespace Tavi.Engine;

/// <summary>
/// Marks a field or property as one that content sets: templates write it, copies keep it, animations may drive it.
/// Its summary says in one line what it means.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SettingAttribute : Attribute;
