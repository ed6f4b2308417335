/*
 * Compares the record classes, found by reflection, with the list in keys.txt. The public writers
 * of DataToJsonGen give the record types, and those give the tags of derived types. Describe turns
 * a class into the same form as a listed entry, and two further tests write a filled and a new
 * record to see which keys really come out. With the environment variable set, the list is written
 * anew from the classes.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Murvel.Shared.Tests.Serialization;

namespace Murvel.Shared.Tests.Data;

/// <summary>Holds the record classes against the words that stored saves know (keys.txt).</summary>
public class SavedKeysTests
{
    private static readonly List<ListedClass> Listed = ListedClass.Load("Data/keys.txt");

    /// <summary>
    /// The key is the method name without its first nine letters: SerializePlayerData becomes
    /// PlayerData. The SerializeInherited methods are left out because they would add names that
    /// are not records.
    /// </summary>
    private static readonly Dictionary<string, MethodInfo> Writers = typeof(DataToJsonGen)
        .GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(method => !method.Name.StartsWith("SerializeInherited", StringComparison.Ordinal))
        .ToDictionary(method => method.Name["Serialize".Length..]);

    /// <summary>
    /// The second parameter of a writer is the record. Static fields are set from top to bottom, so
    /// this must stay below Writers and above Tags.
    /// </summary>
    private static readonly Dictionary<string, Type> Records =
        Writers.ToDictionary(writer => writer.Key, writer => writer.Value.GetParameters()[1].ParameterType);

    private static readonly Dictionary<Type, string> Tags = Records.Values
        .SelectMany(type => type.GetCustomAttributes<JsonIncludeAttribute>())
        .ToDictionary(include => include.Type, include => include.Name);

    /// <summary>
    /// A record that no player has saved yet may change, and need not be listed. Before a release MURVEL_FREEZE_KEYS=1 lists them all.
    /// </summary>
    [Fact]
    public void EveryListedRecordIsStillThere()
    {
        // Listed is loaded before the file is rewritten, so this run still checks the old list.
        if (Environment.GetEnvironmentVariable("MURVEL_FREEZE_KEYS") == "1")
            ListNewRecords();

        Assert.Empty(Listed.Select(record => record.Name).Except(Records.Keys));
    }

    [Fact]
    public void RecordsKeepTheirKeysKindsTagsAndDefaults() =>
        Assert.All(Listed, expected => Assert.Equal(expected.ToString(), Describe(Records[expected.Name]).ToString()));

    [Fact]
    public void FilledRecordsWriteEveryKeyInOrder() => Assert.All(Listed, expected =>
    {
        // The filler gives the fields values, so no key may be missing, and the order must match
        // too.
        object record = new RecordFiller(seed: 1).Fill(Records[expected.Name]);
        Assert.Equal(KeysWritten(expected, _ => true), Write(record).Keys);
    });

    /// <summary>A new record holds nothing but the records within it.</summary>
    [Fact]
    public void NewRecordsWriteNoDefaults() => Assert.All(Listed, expected =>
    {
        object record = Activator.CreateInstance(Records[expected.Name])!;
        // A kind with a capital first letter is a nested record, and a question mark at the end
        // means null at first. So PlayerData is written, while PlayerData? and int are not.
        Assert.Equal(KeysWritten(expected, kind => kind is [>= 'A' and <= 'Z', .., not '?']), Write(record).Keys);
    });

    /// <summary>
    /// The compiler fills in the path of this source, so the list beside the source is changed, not
    /// a copy in the output folder.
    /// </summary>
    private static void ListNewRecords([CallerFilePath] string here = "")
    {
        string file = Path.Combine(Path.GetDirectoryName(here)!, "keys.txt");
        // The leading comment lines are kept. ReadAllLines has finished with the file before it is
        // written below.
        var head = File.ReadAllLines(file).TakeWhile(line => line.StartsWith('#'));
        var classes = Records.OrderBy(record => record.Key, StringComparer.Ordinal).Select(record => Describe(record.Value));
        File.WriteAllLines(file, head.Concat(classes.SelectMany(listed => listed.ToLines())));
    }

    private static IEnumerable<string> KeysWritten(ListedClass record, Func<string, bool> isWritten) =>
    [
        .. record.Tag is null ? [] : new[] { "_t" },
        .. record.Members.Where(member => isWritten(ListedClass.KindOf(member))).Select(ListedClass.NameOf),
    ];

    private static RawNode Write(object record)
    {
        var text = new CustomStringBuilder(16);
        // The writer is chosen by the runtime type's name, since callers pass a plain object.
        Writers[record.GetType().Name].Invoke(null, [new ProfileDataJsonWriter(text), record]);
        return JSONUtil.ReadJsonUnwrap(text.ToString());
    }

    private static ListedClass Describe(Type type)
    {
        object record = Activator.CreateInstance(type)!;
        var keys = new List<string>();
        // Walks from the class up to its bases, so a class's own keys come before inherited ones.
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

    /// <summary>
    /// Strings never get the question mark, even when they are null in a new record.
    /// </summary>
    private static bool IsNull(FieldInfo field, object record) =>
        field.FieldType != typeof(string) && field.GetValue(record) is null;

    /// <summary>
    /// The named types must come before the general arm, which would give their class names. A list
    /// puts its element's kind in square brackets and a dictionary its value's kind in braces: a
    /// Dictionary&lt;string, List&lt;int&gt;&gt; is {[int]}.
    /// </summary>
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
