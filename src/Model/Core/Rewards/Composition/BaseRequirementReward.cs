/*
 * Reads the requirement and the reward that the conditional rewards share, and leaves to the
 * subclasses what happens when the requirement fails.
 */
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A reward that depends on a requirement, named or written in place.</summary>
public abstract class BaseRequirementReward : CalculatedReward
{
    protected BaseRequirementReward(RawNode node, References references)
        : base(node)
    {
        RequirementId = node.GetString("requirement_id");
        // A requirement_id wins: a requirement written in place is then not even read. The name is
        // resolved here, at construction, while ExternalReward waits until it is calculated.
        Requirement = RequirementId.Length > 0
            ? references.Requirements[RequirementId].Requirement
            : node.GetRule<IRequirement>("requirement", references);
        Reward = node.GetRule<IReward>("reward", references);
        if (Requirement is TrueRequirement)
            node.LogRewardMistake("requirement reward have true requirement.");
        // An in-place external requirement that only points to "x" is reported, since
        // requirement_id "x" reaches it without the wrapper. The reward still works.
        if (RequirementId.Length == 0 && Requirement is ExternalRequirement { RequirementId: var id })
            GameLog.Error($"References. external requirement {id} can be used in requirement reward as \"requirement_id\" directly");
    }

    public string RequirementId { get; }

    public IRequirement Requirement { get; }

    /// <summary>Given when the requirement holds.</summary>
    public IReward Reward { get; }
}
