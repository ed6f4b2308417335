/*
 * Reads the device profiles and overrides from one raw node and checks that the two rule lists
 * point into them. The constructor fills both dictionaries and both lists first, then requires
 * that the profile name of each rule is a key of its dictionary. Entries and rules that serve as
 * comments in the data are dropped before a description is created from them.
 */
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>Graphics settings by device: named profiles and overrides, and the ordered rules that pick them.</summary>
public sealed class RootDeviceProfilesDescription
{
    /// <summary>The profile that is used when no other applies.</summary>
    public const string GenericFallbackProfileName = "Generic_Fallback";

    private const string Comment = "//";

    public RootDeviceProfilesDescription(RawNode node, References references)
    {
        Profiles = ParseEntries(node.GetNode("profiles"), (name, entry) => new DeviceProfileDescription(name, entry));
        ProfileRules = ParseRules(node.GetArray("profile_rules"), references);
        Overrides = ParseEntries(node.GetNode("overrides"), (name, entry) => new DeviceProfileOverrideDescription(name, entry));
        OverrideRules = ParseRules(node.GetArray("override_rules"), references);
        // The check needs both the parsed profiles and the parsed rules, so it comes last. An
        // empty rule list passes.
        node.Require(ProfileRules.All(rules => Profiles.ContainsKey(rules.ProfileName)), "profile_rules", "names a missing profile");
        node.Require(OverrideRules.All(rules => Overrides.ContainsKey(rules.ProfileName)), "override_rules", "names a missing override");
    }

    public IReadOnlyDictionary<string, DeviceProfileDescription> Profiles { get; }

    public IReadOnlyList<DeviceProfileMatchingRulesDescription> ProfileRules { get; }

    public IReadOnlyDictionary<string, DeviceProfileOverrideDescription> Overrides { get; }

    public IReadOnlyList<DeviceProfileMatchingRulesDescription> OverrideRules { get; }

    /// <summary>
    /// A rule is dropped as a comment if it has the key "//" and no "profile_name"; with both keys
    /// it is a real rule that carries a note.
    /// </summary>
    public static List<DeviceProfileMatchingRulesDescription> ParseRules(RawList array, References references) =>
    [
        .. array.Cast<RawNode>()
            .Where(rules => !rules.TryGetValue(Comment, out _) || rules.ContainsKey("profile_name"))
            .Select(rules => new DeviceProfileMatchingRulesDescription(rules, references)),
    ];

    public static bool IsCommentInJsonDict(RawNode dict, string key) => dict[key] is Comment;

    /// <summary>
    /// Here a comment is marked by its value, not its key: "note": "//" is skipped before GetNode
    /// would read it as a node.
    /// </summary>
    private static Dictionary<string, T> ParseEntries<T>(RawNode entries, Func<string, RawNode, T> create) =>
        entries.Keys.Where(name => !IsCommentInJsonDict(entries, name))
            .ToDictionary(name => name, name => create(name, entries.GetNode(name)));
}
