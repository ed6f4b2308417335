/*
 * Compares the rank of the worn backpack with that of the configured one, and passes only if the
 * configured one is strictly higher.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Offers a better backpack than the one that is worn.</summary>
[TypeKey<ContextOfferModel>("backpack_offer")]
public sealed class BackpackContextOfferModel(
    BackpackContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public bool Check()
    {
        // Only equipped backpacks count, so a better one lying in an inventory doesn't stop the
        // offer.
        var worn = World.Player.Character.Equip.GetStacks<DurabilityInventoryStack>(TopBackpackComparer.BackpackTag).FirstOrDefault();
        return TopBackpackComparer.GetRank(worn?.GetDescription())
            < TopBackpackComparer.GetRank(World.References.InventoryStacks.GetValueOrDefault(description.BackpackStackId));
    }
}
