using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Marks the reward of a patch note. It changes nothing, since the significant-event log takes no new events.</summary>
[TypeKey<IReward>("patch_notes_reward_event")]
public sealed class PatchNotesRewardEventReward(RawNode node) : ActionReward(node)
{
    public string PatchNotesRewardId { get; } = node.GetString("patch_notes_reward_id");

    protected override void Apply(IEntity entity, World world) => _ = (Player)entity;
}
