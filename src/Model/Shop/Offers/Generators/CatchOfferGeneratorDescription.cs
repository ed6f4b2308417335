/*
 * Turns a context offer into a pet upgrade item for the pet it holds, or into an empty result when
 * the node has no pet_upgrade section. The section is read once at construction, while the pet is
 * taken from the offer at each call, so the offer must hold its pet by then.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>
/// Raises the innate health and strength of the pet that was just caught. Without an upgrade, the pack gives its baskets.
/// </summary>
[TypeKey<OfferGeneratorDescription>("catch_offer")]
public sealed class CatchOfferGeneratorDescription(string id, RawNode node) : OfferGeneratorDescription(id)
{
    private readonly bool _hasUpgrade = node.ContainsKey("pet_upgrade");
    private readonly int _healthFluct = node.TryGetNode("pet_upgrade").GetInt("health_fluct");
    private readonly int _strengthFluct = node.TryGetNode("pet_upgrade").GetInt("strength_fluct");
    private readonly string _transactionId = node.TryGetNode("pet_upgrade").GetTransaction("transaction_id");

    public override OfferGeneratorResult? GenerateOfferContent(ContextOfferModel contextOffer, World world)
    {
        if (!_hasUpgrade)
            return new();
        if (contextOffer is not CatchContextOfferModel { PetModel: { } pet })
            return null;
        // Each value is the higher of the pet's own and the configured one, so the item never
        // carries less than the pet has: 5 on the pet and 3 configured gives 5.
        var upgrade = new ShopV2PetUpgradeItemData
        {
            PetInstanceId = pet.PetInstanceId,
            HealthFluct = Math.Max(pet.CharacterModel.Stats.Health.HpFluct, _healthFluct),
            StrengthFluct = Math.Max(pet.CharacterModel.Stats.Strength.Fluct, _strengthFluct),
        };
        return new() { Items = [upgrade], TransactionId = _transactionId };
    }
}
