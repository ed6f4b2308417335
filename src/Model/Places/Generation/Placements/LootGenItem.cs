using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A chest or another object to loot.</summary>
public sealed class LootGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public string BehaviourId { get; } = descrNode.GetString("behaviour_id");
}
