/*
 * Builds a model for each offer in the references and ties it to its stored progress, then picks
 * the offers to show and settles the ended ones.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>All top-up offers of the player.</summary>
public sealed class TopUpOffersModel
{
    private readonly OrderedDictionary<string, TopUpOfferModel> _offers = [];
    private readonly World _world;

    public TopUpOffersModel(Dictionary<string, TopUpOfferData> data, PlayerTransactionsModel wallets, World world)
    {
        _world = world;
        foreach (var (id, description) in world.References.TopUpOffers)
            _offers[id] = new TopUpOfferModel(description, data.GetOrCreate(id), wallets, world);
        // Must follow the loop, since _offers tells which ids are known; the progress of an offer
        // removed from the references is dropped.
        data.RemoveWhere(id => !_offers.ContainsKey(id));
    }

    public IReadOnlyDictionary<string, TopUpOfferModel> AllOffers => _offers;

    public List<TopUpOfferModel> GetActiveViewOffers() => [.. _offers.Values.Where(offer => offer.IsViewActive)];

    /// <summary>Grants what was reached and not claimed in the offers that have ended.</summary>
    public void ClaimOutdatedOffers()
    {
        // Claim ignores rungs that are closed or already claimed, so repeated calls grant nothing
        // twice. It goes by the total of the last Recalculate.
        foreach (var item in _offers.Values.Where(offer => offer.EndTs <= _world.TsNow.Now).SelectMany(offer => offer.Items))
            item.Claim();
    }
}
