/*
 * Recognises a rockfall by its resource id, against two ids fixed in the code and not read from
 * the description.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when the player fails to clear a rockfall.</summary>
[TypeKey<ContextOfferModel>("stone_fall_offer")]
public sealed class StoneFallContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// The match is exact and case-sensitive, so a rockfall with another id has to be added here.
    /// </summary>
    public bool Check(string resourceId) => resourceId is "brk_ore_stone_fall" or "brk_ore_stone_fall_quest";
}
