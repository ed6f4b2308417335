/*
 * Builds a list of landmark groups for each voronoi component from its minimum and maximum
 * amounts. MakeGroups makes the empty groups, FindGroup picks one for each voronoi_ch part of the
 * item's children, and InnerConvert enters the child's name there. FindGroup answers with a
 * position in the list of MakeGroups, so the order there and the numbers here must change
 * together. The children stay where they are; the groups only name them.
 */
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Converting;

/// <summary>Amounts of landmarks become groups of them.</summary>
public sealed class Converter_3_4() : BaseConverter(4)
{
    private const int MainLandmark = 6;
    private const int MinorLandmark = 7;
    /// <summary>
    /// The position of "minor" in the list of MakeGroups. It has nothing to do with MainLandmark,
    /// which is a voronoi_type and happens to be the same number.
    /// </summary>
    private const int MinorGroup = 6;

    protected override void InnerConvert(RawNode root)
    {
        foreach (var (item, voronoi) in ComponentsOf(root, "voronoi"))
        {
            var groups = MakeGroups(voronoi);
            foreach (var child in item.GetNodeList("items"))
            {
                foreach (var part in child.GetNodeList("components").Where(part => part.GetString("type") == "voronoi_ch"))
                {
                    if (FindGroup(part, child.GetString("name")) is { } index)
                        ((RawList)groups[index]["LandMarks"]!).Add(new RawNode { ["NodeName"] = child.GetString("name"), ["SpawnChance"] = 1f });
                }
            }

            voronoi["LandMarksGroups"] = new RawList(groups);
        }
    }

    private static List<RawNode> MakeGroups(RawNode voronoi)
    {
        // Each landmark_type may occur only once: a second entry makes ToDictionary throw an
        // ArgumentException, which Convert reports as InvalidDataException.
        var amounts = voronoi.GetNodeList("main_landmarks_amount").ToDictionary(amount => amount.GetInt("landmark_type"));
        // Stops at the first of the types 1 to 4 that is missing, so that OfType can index the
        // amounts without a check.
        foreach (var type in Enumerable.Range(1, 4).Where(type => !amounts.ContainsKey(type)))
            throw Refuse($"'main_landmarks_amount' has no entry of the 'landmark_type' {type}");

        return
        [
            Group("required", 0, -1),
            Group("events", 0, -1),
            OfType("special", 4),
            OfType("hard", 3),
            OfType("medium", 2),
            OfType("easy", 1),
            Group("minor", voronoi.GetInt("min_minor_landmarks"), voronoi.GetInt("max_minor_landmarks")),
        ];

        RawNode OfType(string name, int type) => Group(name, amounts[type].GetInt("min_amount"), amounts[type].GetInt("max_amount"));
    }

    private static RawNode Group(string name, int min, int max) =>
        new() { ["Comment"] = name, ["MinAttempts"] = min, ["MaxAttempts"] = max, ["LandMarks"] = new RawList() };

    /// <summary>The index of the group that a child of the regions belongs to; null for what is no landmark.</summary>
    private static int? FindGroup(RawNode part, string name)
    {
        // Also changes the part: a minor landmark becomes a main one, and from then on only its
        // group tells them apart. A second call for the same part would therefore choose
        // differently.
        switch (part.GetInt("voronoi_type"))
        {
            case MainLandmark when part.GetInt("voronoi_main_landmark_type") is >= 1 and <= 4 and var type:
                // The groups run from type 4 down to type 1, starting at index 2: type 4 gives 2,
                // "special", and type 1 gives 5, "easy".
                return 6 - type;
            // A main landmark of any other type goes to "required", with a warning that names it.
            case MainLandmark:
                GameLog.Warning($"\t\t\t\tAdded requred lm! {name}");
                return 0;
            case MinorLandmark:
                part["voronoi_type"] = MainLandmark;
                return MinorGroup;
            default:
                return null;
        }
    }
}
