using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A chest or another object to loot.</summary>
[TypeKey<GenNodeComponent>("loot")]
public sealed class LootGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public string BehaviourId { get; } = descrNode.GetString("behaviour_id");
}
