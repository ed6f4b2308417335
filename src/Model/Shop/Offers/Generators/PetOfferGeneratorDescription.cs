/*
 * Builds a one-pet pack from the pet that a context offer holds. The mate keeps the species and
 * shininess, takes the other gender, and gets fresh health and strength rolls within the range of
 * the pet's rank. The transaction comes from the offer, so both it and the pet must be set there
 * before generation.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A mate of the highest level for a pet that the player has just been given.</summary>
[TypeKey<OfferGeneratorDescription>("pet_offer")]
public sealed class PetOfferGeneratorDescription(string id, RawNode node, References references) : OfferGeneratorDescription(id)
{
    /// <summary>
    /// Looked up at construction through the references, so the tables must be loaded before this
    /// description.
    /// </summary>
    public PetPriceTableDescription PetPriceTable { get; } = references.PetPriceTable[node.GetString("pet_price_table_id")];

    /// <summary>Seconds from the pet's arrival to the offer.</summary>
    public int RecheckDelay { get; } = node.GetInt("recheck_delay");

    public bool FromShop { get; } = node.GetBool("from_shop");
    public bool FromCompensation { get; } = node.GetBool("from_compensation");
    public bool FromTopUpOffer { get; } = node.GetBool("from_top_up_offer");

    public override OfferGeneratorResult? GenerateOfferContent(ContextOfferModel contextOffer, World world)
    {
        if (contextOffer is not PetContextOfferModel { PetModel: { } pet } offer)
            return null;
        var (skin, proto) = (pet.SkinDescription, pet.ProtoPetDescription);
        // The rank is looked up on the skin of the caught pet, even when the mate below ends up
        // with another skin. Both rolls draw from one shared world generator, so generating again
        // gives other stats.
        var (random, rank) = (world.Randoms.Randoms[world.References.PetsCommon.RandomId], skin.Ranks.GetRank(pet.Rank));
        // An exclusive skin is replaced by the species' own one. The level is the number of combat
        // levels, which is the highest if they count from 1.
        var mate = new ShopV2PetData
        {
            ProtoPetId = proto.Id,
            SkinId = world.References.PetOfferExclusiveSkins.ContainsKey(skin.Id) ? proto.PetSkin.Id : skin.Id,
            Shiny = pet.CharacterModel.Customization.Shiny,
            Gender = (int)(pet.Gender == Gender.Male ? Gender.Female : Gender.Male),
            Level = world.References.PetLevels[PetLevelsDescription.Combat].LevelsCount,
            HpFluct = random.Range(rank.StatFluctMin, rank.StatFluctMax),
            StrengthFluct = random.Range(rank.StatFluctMin, rank.StatFluctMax),
        };
        return new() { Items = [new ShopV2PetItemData { Pet = mate }], TransactionId = offer.TransactionId };
    }
}

/// <summary>A skin that offered mates never have.</summary>
public sealed class PetOfferExclusiveSkinsDescription(string id) : Description(id);

/// <summary>A perk that is marked as not for offered mates.</summary>
public sealed class PetOfferExclusivePerksDescription(string id) : Description(id);
