/*
 * Sends each record type through writing and reading and expects it back unchanged. The types are
 * found from the public writers in DataToJsonGen, so a new writer is tested without being listed
 * here. RecordFiller makes the record and RecordComparer judges the copy.
 */
using System.Reflection;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class RecordRoundTripTests
{
    /// <summary>Every record class, by the name of its writer.</summary>
    public static TheoryData<string> Writers => new(typeof(DataToJsonGen).GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Select(method => method.Name)
        .Where(name => !name.StartsWith("SerializeInherited", StringComparison.Ordinal)));

    [Theory]
    [MemberData(nameof(Writers))]
    public void EveryRecordComesBackWhole(string writer)
    {
        var write = typeof(DataToJsonGen).GetMethod(writer)!;
        // The writer's second parameter is the record; the first is the JSON writer.
        var type = write.GetParameters()[1].ParameterType;
        for (int seed = 0; seed < 3; seed++)
        {
            object record = new RecordFiller(seed).Fill(type);
            string text = Write(write, record);

            // Both ways of reading are tested, by a parsed tree and straight from the text, as
            // each could go wrong alone.
            RecordComparer.AssertEqual(record, JsonToData.GetValue(JSONUtil.ParseJsonText(text), type));
            object direct = typeof(JsonToData).GetMethod(nameof(JsonToData.DeserealizeText))!.MakeGenericMethod(type).Invoke(null, [text])!;
            RecordComparer.AssertEqual(record, direct);
            // Writing the copy again must give identical text, which also covers order and format.
            Assert.Equal(text, Write(write, direct));
        }
    }

    private static string Write(MethodInfo write, object record)
    {
        var text = new CustomStringBuilder(16);
        write.Invoke(null, [new ProfileDataJsonWriter(text), record]);
        return text.ToString();
    }
}
