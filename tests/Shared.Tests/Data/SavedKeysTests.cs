using System.Reflection;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Data;

/// <summary>Holds the record classes against the words that stored saves know (keys.txt).</summary>
public class SavedKeysTests
{
    private static readonly Dictionary<string, Type> Records = typeof(ProfileData).Assembly.GetExportedTypes()
        .Where(type => type.Namespace!.StartsWith(typeof(ProfileData).Namespace!, StringComparison.Ordinal))
        .Where(type => type.GetConstructor([]) is not null)
        .Where(type => type != typeof(UnicodeStringData) && type != typeof(BitArrayData))
        .ToDictionary(type => type.Name);

    private static readonly Dictionary<Type, string> Tags = Records.Values
        .SelectMany(type => type.GetCustomAttributes<JsonIncludeAttribute>())
        .ToDictionary(include => include.Type, include => include.Name);

    [Fact]
    public void EveryRecordIsListed() =>
        Assert.Equal(SavedKeys.Load().Select(record => record.Name), Records.Keys.Order(StringComparer.Ordinal));

    [Fact]
    public void RecordsKeepTheirKeysKindsTagsAndDefaults() =>
        Assert.All(SavedKeys.Load(), expected => Assert.Equal(expected.ToString(), Describe(Records[expected.Name]).ToString()));

    private static SavedKeys Describe(Type type)
    {
        object record = Activator.CreateInstance(type)!;
        var keys = new List<string>();
        for (Type? declaring = type; declaring != typeof(object); declaring = declaring!.BaseType)
        {
            foreach (FieldInfo field in declaring!.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
            {
                if (field.GetCustomAttribute<JsonNameAttribute>() is { } name)
                    keys.Add($"{name.Name}:{Kind(field.FieldType)}{(IsNull(field, record) ? "?" : "")}");
            }
        }

        return new SavedKeys(type.Name, Tags.GetValueOrDefault(type), keys);
    }

    private static bool IsNull(FieldInfo field, object record) =>
        field.FieldType != typeof(string) && field.GetValue(record) is null;

    private static string Kind(Type type) => type switch
    {
        _ when type == typeof(int) => "int",
        _ when type == typeof(long) => "long",
        _ when type == typeof(float) => "float",
        _ when type == typeof(double) => "double",
        _ when type == typeof(bool) => "bool",
        _ when type == typeof(string) => "string",
        _ when type == typeof(UnicodeStringData) => "text",
        _ when type == typeof(Vector3Data) => "vector",
        _ when type == typeof(BitArrayData) => "bits",
        { IsGenericType: false } => type.Name,
        _ when type.GetGenericTypeDefinition() == typeof(List<>) => $"[{Kind(type.GenericTypeArguments[0])}]",
        _ => $"{{{Kind(type.GenericTypeArguments[1])}}}",
    };
}
