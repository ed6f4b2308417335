using System.Reflection;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Murvel.Shared.Tests.Serialization;

namespace Murvel.Shared.Tests.Data;

/// <summary>Holds the record classes against the words that stored saves know (keys.txt).</summary>
public class SavedKeysTests
{
    private static readonly List<ListedClass> Listed = ListedClass.Load("Data/keys.txt");

    private static readonly Dictionary<string, MethodInfo> Writers = typeof(DataToJsonGen)
        .GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(method => !method.Name.StartsWith("SerializeInherited", StringComparison.Ordinal))
        .ToDictionary(method => method.Name["Serialize".Length..]);

    private static readonly Dictionary<string, Type> Records =
        Writers.ToDictionary(writer => writer.Key, writer => writer.Value.GetParameters()[1].ParameterType);

    private static readonly Dictionary<Type, string> Tags = Records.Values
        .SelectMany(type => type.GetCustomAttributes<JsonIncludeAttribute>())
        .ToDictionary(include => include.Type, include => include.Name);

    [Fact]
    public void EveryRecordIsListed() =>
        Assert.Equal(Listed.Select(record => record.Name), Records.Keys.Order(StringComparer.Ordinal));

    [Fact]
    public void RecordsKeepTheirKeysKindsTagsAndDefaults() =>
        Assert.All(Listed, expected => Assert.Equal(expected.ToString(), Describe(Records[expected.Name]).ToString()));

    [Fact]
    public void FilledRecordsWriteEveryKeyInOrder() => Assert.All(Listed, expected =>
    {
        object record = new RecordFiller(seed: 1).Fill(Records[expected.Name]);
        Assert.Equal(KeysWritten(expected, _ => true), Write(record).Keys);
    });

    /// <summary>A new record holds nothing but the records within it.</summary>
    [Fact]
    public void NewRecordsWriteNoDefaults() => Assert.All(Listed, expected =>
    {
        object record = Activator.CreateInstance(Records[expected.Name])!;
        Assert.Equal(KeysWritten(expected, kind => kind is [>= 'A' and <= 'Z', .., not '?']), Write(record).Keys);
    });

    private static IEnumerable<string> KeysWritten(ListedClass record, Func<string, bool> isWritten) =>
    [
        .. record.Tag is null ? [] : new[] { "_t" },
        .. record.Members.Where(member => isWritten(ListedClass.KindOf(member))).Select(ListedClass.NameOf),
    ];

    private static RawNode Write(object record)
    {
        var text = new CustomStringBuilder(16);
        Writers[record.GetType().Name].Invoke(null, [new ProfileDataJsonWriter(text), record]);
        return JSONUtil.ReadJsonUnwrap(text.ToString());
    }

    private static ListedClass Describe(Type type)
    {
        object record = Activator.CreateInstance(type)!;
        var keys = new List<string>();
        for (var declaring = type; declaring != typeof(object); declaring = declaring.BaseType!)
        {
            foreach (var field in RecordComparer.SavedFields(type).Where(field => field.DeclaringType == declaring))
            {
                string key = field.GetCustomAttribute<JsonNameAttribute>()!.Name;
                keys.Add($"{key}:{Kind(field.FieldType)}{(IsNull(field, record) ? "?" : "")}");
            }
        }

        return new ListedClass(type.Name, Tags.GetValueOrDefault(type), keys);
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
