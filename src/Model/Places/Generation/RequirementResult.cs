/*
 * Reads and writes pairs of a requirement's id and the outcome expected of it, under the same two
 * keys both ways.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The condition that a requirement is met, or that it isn't.</summary>
public sealed record RequirementResult(string RequirementId = "", bool ExceptedRequirementResult = false)
{
    public RequirementResult(RawNode node)
        : this(node.GetString("requirement_id"), node.GetBool("ExceptedRequirementResult"))
    {
    }

    /// <summary>
    /// The entries come from the owner's "Requirements" list, in the order given there.
    /// </summary>
    public static List<RequirementResult> ReadList(RawNode owner) =>
        owner.GetNodeList("Requirements").ConvertAll(node => new RequirementResult(node));

    public RawNode Save() => new() { ["requirement_id"] = RequirementId, ["ExceptedRequirementResult"] = ExceptedRequirementResult };
}
