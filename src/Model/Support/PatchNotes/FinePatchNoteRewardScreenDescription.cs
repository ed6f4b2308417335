/*
 * Adds a list of rewards to the common page fields, and is registered under the key "reward" among
 * the page types.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A page that gives the player something.</summary>
[TypeKey<FinePatchNoteScreenDescription>("reward")]
public sealed class FinePatchNoteRewardScreenDescription(RawNode node) : FinePatchNoteScreenDescription(node)
{
    public IReadOnlyList<string> Rewards { get; } = node.GetStringList("rewards");
}
