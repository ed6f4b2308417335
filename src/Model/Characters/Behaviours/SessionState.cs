/*
 * Holds named values in four dictionaries, one for each type, all of them owned by the
 * SessionStateData passed in. Writing through a property therefore changes that data object
 * itself. ReadConfig builds a read-only-flagged state from a design record, after putting the
 * names through a prefix check.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>Named values: the inputs of a behaviour tree, or what a scenario remembers.</summary>
public sealed class SessionState(string id, SessionStateData data, bool isReadonly)
{
    private const string ConfigPrefix = "config_";

    public string Id { get; } = id;
    public bool IsReadonly { get; } = isReadonly;
    public Dictionary<string, bool> Bool => data.Bool;
    public Dictionary<string, int> Int => data.Int;
    public Dictionary<string, string> String => data.String;
    public Dictionary<string, double> Double => data.Double;

    /// <summary>The inputs that a design record gives its tree, if it does.</summary>
    public static SessionState? ReadConfig(string id, RawNode owner, string key = "config")
    {
        // A record without this node is valid and simply has no inputs.
        if (owner.GetNode(key, noFail: true) is not { } node)
            return null;

        var data = new SessionStateData
        {
            Bool = node.GetBoolDictionary("bool"),
            Int = node.GetIntDictionary("int"),
            String = node.GetStringDictionary("string"),
            Double = node.GetDoubleDictionary("double"),
        };
        foreach (string name in data.Bool.Keys.Concat(data.Int.Keys).Concat(data.String.Keys).Concat(data.Double.Keys))
        {
            // The comparison is ordinal, so case counts: "config_speed" passes, while
            // "Config_speed" and "speed" fail the condition.
            owner.Require(
                name.StartsWith(ConfigPrefix, StringComparison.Ordinal),
                key,
                $"References: Invalid naming convention, variable \"{name}\" for object \"{id}\". "
                + "// all input variables need to be starts with \"config_<name>\"");
        }

        return new SessionState(id, data, isReadonly: true);
    }

    /// <summary>
    /// Empties the dictionaries in place, so whoever holds the same data object sees them empty
    /// too.
    /// </summary>
    public void Clear()
    {
        Bool.Clear();
        Int.Clear();
        String.Clear();
        Double.Clear();
    }
}
