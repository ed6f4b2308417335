/*
 * Lists the public properties of the meta record and then of each scenario, found by reflection,
 * as key and value separated by a tab. A scenario's keys start with its id and a colon, which
 * keeps equal property names apart.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace Murvel.Client.Support;

/// <summary>Writes what a run was made of as lines of a key and a value.</summary>
public static partial class BenchmarkMetaRecordCsvSerializer
{
    public static string SerializeToString(BenchmarkMetaRecord metaRecord, IEnumerable<BenchmarkScenarioDescription> scenarios)
    {
        var output = new StringBuilder("id\tvalue\n");
        Write(output, "", metaRecord);
        foreach (var scenario in scenarios)
            Write(output, scenario.Id + ":", scenario);
        return output.ToString();
    }

    /// <summary>The properties of an object's own class come before those of its bases.</summary>
    private static void Write(StringBuilder output, string prefix, object written)
    {
        // `DeclaredOnly` limits each step to one class, so walking up the bases sets the order and
        // doesn't list inherited properties again.
        for (var type = written.GetType(); type is not null; type = type.BaseType)
        {
            foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            {
                // The recorder's description is a nested object with no useful text of its own
                // here, so it is left out.
                if (property.PropertyType != typeof(BenchmarkRecorderDescription))
                    output.Append($"{prefix}{KeyOf(property.Name)}\t{TextOf(property.GetValue(written))}\n");
            }
        }
    }

    /// <summary>
    /// "SystemMemorySize" becomes "system_memory_size"; each capital after the first character
    /// starts a word, so "UIScale" would become "u_i_scale".
    /// </summary>
    private static string KeyOf(string name) => WordStart().Replace(name, "_$0").ToLowerInvariant();

    /// <summary>
    /// The order of cases matters: a string is itself enumerable and would otherwise come out
    /// empty. A list of "a" and "b" gives "a,b,", other collections and null give nothing, and
    /// numbers follow the computer's culture.
    /// </summary>
    private static string TextOf(object? value) => value switch
    {
        string text => text.Replace('\t', ' ').Replace('\n', ' '),
        IEnumerable<string> texts => string.Concat(texts.Select(static text => text + ",")),
        IEnumerable => "",
        _ => Convert.ToString(value, CultureInfo.CurrentCulture) ?? "",
    };

    [GeneratedRegex("(?<!^)[A-Z]")]
    private static partial Regex WordStart();
}
