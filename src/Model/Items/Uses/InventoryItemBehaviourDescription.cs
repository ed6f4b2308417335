using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>What using the item with the same id does. The client carries it out, choosing its behaviour by the same type key.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<InventoryItemBehaviourDescription>("pet_heal")]
public class InventoryItemBehaviourDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public virtual void CacheDependencies(References references)
    {
    }
}
