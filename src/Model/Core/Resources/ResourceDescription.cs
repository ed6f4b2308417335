using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One of the player's named counters: a currency, energy, a cooldown. As it is, a plain amount.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<ResourceDescription>("static_resource")]
public class ResourceDescription(string id, RawNode node) : TypedDescription(id, node);
