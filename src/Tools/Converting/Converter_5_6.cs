/*
 * Turns the one requirement of each landmark into a list. InnerConvert finds the landmarks under
 * voronoi and cave components, and ConvertRequirements rewrites each in place.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Converting;

/// <summary>A landmark may have several requirements.</summary>
public sealed class Converter_5_6() : BaseConverter(6)
{
    protected override void InnerConvert(RawNode root)
    {
        // The two kinds have the same structure under different keys, so each entry gives the
        // component's type, the key of its groups and the key of the landmarks in a group.
        foreach (var (type, groups, landmarks) in ((string, string, string)[])
            [("voronoi", "LandMarksGroups", "LandMarks"), ("cave", "landmark_groups", "landmarks")])
        {
            foreach (var (_, component) in ComponentsOf(root, type))
                component.GetNodeList(groups).SelectMany(group => group.GetNodeList(landmarks)).ToList().ForEach(ConvertRequirements);
        }
    }

    private static void ConvertRequirements(RawNode landmark)
    {
        var requirement = new RawNode
        {
            ["requirement_id"] = landmark.GetString("requirement_id"),
            ["ExceptedRequirementResult"] = landmark.GetBool("ExceptedRequirementResult"),
        };
        // An empty id means no requirement and gives an empty list; the expected result is then
        // dropped with it.
        landmark["Requirements"] = requirement.GetString("requirement_id").Length > 0 ? new RawList([requirement]) : new RawList();
        landmark.Remove("requirement_id");
        landmark.Remove("ExceptedRequirementResult");
    }
}
