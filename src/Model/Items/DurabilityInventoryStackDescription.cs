using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A type of item that wears down.</summary>
[TypeKey<InventoryStackDescription>("durability")]
public sealed class DurabilityInventoryStackDescription(string id, RawNode node, References references)
    : InventoryStackDescription(id, node, references);
