using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>What drives a creature, an object or a scenario. The base kind has no trees and does nothing.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<BehaviourDescription>("null")]
public class BehaviourDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public bool Deprecated { get; } = node.GetBool("deprecated");
}
