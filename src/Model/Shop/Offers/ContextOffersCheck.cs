/*
 * Goes through the descriptions of all context offers and reports each broken rule by itself, so
 * one offer can get several errors in one run.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Shop;

/// <summary>Offers that would stop the game or the scene from starting, or could never be sold.</summary>
public sealed class ContextOffersCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var offer in references.ContextOffers.Values)
        {
            // An "oats_offer" is reported only if it lists scenes; without them it passes.
            if (offer is CombatPetFertilityContextOfferDescription or EventLatePhaseContextOfferDescription
                or { Type: "oats_offer", Scenes.Count: > 0 })
            {
                report.Error(offer, $"the game can't run offers of the type '{offer.Type}'");
            }

            if (!references.ShopV2Packs.TryGetValue(offer.Id, out var pack))
                report.Error(offer, "there is no pack with its id");
            else if (offer.Generator is not null && !pack.SelectItemsOnInit)
                report.Error(offer, "its pack needs \"select_items_on_init\" to keep what the generator makes");
            // TryShowOffer moves the second clock only for a range of exactly two numbers, so with
            // another length that resource would never hold the offer back.
            if (offer.SecondaryShowTimerResource.Length > 0 && offer.SecondaryShowTimerDelayRange.Count != 2)
                report.Error(offer, "\"secondary_show_timer_delay_range\" is [minimum, maximum]");
        }
    }
}
