/*
 * Turns objects into JSON and back through System.Text.Json, with one shared set of options for
 * both directions. Its resolver passes the contract of each type to TakeSavedMembers, which
 * replaces the default properties with ones built by reflection, so private members can be saved
 * too. Values that are read reach their member through Keep, and floats are written by
 * FloatConverter.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Tavi.Storage;

/// <summary>
/// Writes and reads the records of the saved document: members marked <see cref="SavedAttribute"/>, in order, without white space.
/// On reading, unknown members are passed over, and one that is missing or null keeps its fresh value.
/// </summary>
public static class SavedJson
{
    static readonly JsonSerializerOptions Options = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { TakeSavedMembers } },
        Converters = { new FloatConverter() }
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <exception cref="JsonException">The text is no JSON of this shape.</exception>
    public static T? Read<T>(string text) where T : class =>
        string.IsNullOrEmpty(text) ? null : JsonSerializer.Deserialize<T>(text, Options);

    static void TakeSavedMembers(JsonTypeInfo info)
    {
        // Numbers, strings, lists and dictionaries are of another kind and keep their default
        // handling.
        if (info.Kind != JsonTypeInfoKind.Object)
            return;
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // The order follows the line of each mark, so moving a member in its source changes the
        // written text. DeclaredOnly leaves out marked members of a base class.
        var saved = info.Type.GetMembers(Own)
            .Select(member => (Member: member, Mark: member.GetCustomAttribute<SavedAttribute>()))
            .Where(pair => pair.Mark is not null)
            .OrderBy(pair => pair.Mark!.Line)
            .ToList();
        info.Properties.Clear();
        foreach (var (member, mark) in saved)
        {
            var type = member is FieldInfo plain ? plain.FieldType : ((PropertyInfo)member).PropertyType;
            var property = info.CreateJsonPropertyInfo(type, mark!.Name ?? JsonNamingPolicy.CamelCase.ConvertName(member.Name));
            // Only null is left out: an optional 0, false or empty text is still written.
            if (mark.IsOptional)
                property.ShouldSerialize = static (_, value) => value is not null;
            // A property made by hand does not take up the member's own converter attribute, so it
            // is applied here. The converter needs a constructor without parameters.
            if (member.GetCustomAttribute<JsonConverterAttribute>()?.ConverterType is { } converter)
                property.CustomConverter = (JsonConverter)Activator.CreateInstance(converter)!;
            if (member is FieldInfo saves)
            {
                property.Get = saves.GetValue;
                property.Set = (owner, value) => Keep(value, v => saves.SetValue(owner, v));
            }
            else
            {
                var accessor = (PropertyInfo)member;
                property.Get = accessor.GetValue;
                property.Set = (owner, value) => Keep(value, v => accessor.SetValue(owner, v));
            }
            info.Properties.Add(property);
        }
    }

    static void Keep(object? value, Action<object> set)
    {
        // Skipping null leaves what the constructor or initializer has put there, so a list that
        // starts empty stays a list.
        if (value is not null)
            set(value);
    }

    /// <summary>Numbers with a fraction always show it, so that readers can tell them from whole ones.</summary>
    sealed class FloatConverter : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options)
        {
            // 3 becomes 3.0 and 0.5 stays. 1E+10 must stay too, as 1E+10.0 would not be valid
            // JSON. The invariant culture keeps the point from becoming a comma.
            var text = value.ToString("R", CultureInfo.InvariantCulture);
            writer.WriteRawValue(text.AsSpan().IndexOfAny('.', 'E') < 0 ? text + ".0" : text);
        }
    }
}
