using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A page that gives the player something.</summary>
[TypeKey<FinePatchNoteScreenDescription>("reward")]
public sealed class FinePatchNoteRewardScreenDescription(RawNode node) : FinePatchNoteScreenDescription(node)
{
    public IReadOnlyList<string> Rewards { get; } = node.GetStringList("rewards");

    /// <summary>Gives them, but for those that the design data no longer has.</summary>
    public void Award(World world)
    {
        foreach (var id in Rewards)
            world.References.Rewards.GetValueOrDefault(id)?.Reward.Award(world.Player, world);
    }
}
