using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A type of item that is counted.</summary>
[TypeKey<InventoryStackDescription>("limited")]
public sealed class LimitedInventoryStackDescription(string id, RawNode node, References references)
    : InventoryStackDescription(id, node, references);
