/*
 * Picks the chain offer that runs now, ends it when it is over and opens its window. Update drives
 * this: without a current offer it searches the descriptions in order, otherwise it checks that
 * the offer is still active. Models share the saved records in ShopV2Data, so progress outlives
 * them, and listeners hear of changes through OnOfferChanged.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>Runs one chain offer at a time: the first that admits the player.</summary>
public sealed class ShopV2ChainOffersModel
{
    /// <summary>
    /// Keeps insertion order, saved chains before newly started ones, which decides the fallback in
    /// GetOffer.
    /// </summary>
    private readonly OrderedDictionary<string, ShopV2ChainOfferModel> _offers = [];
    private readonly ShopV2Data _data;
    private readonly World _world;

    public ShopV2ChainOffersModel(ShopV2Data data, World world)
    {
        _data = data;
        _world = world;
        // Must come before the loop, which looks up every saved id in the references.
        data.ChainOffers.RemoveWhere(id => !world.References.ShopV2ChainOffers.ContainsKey(id));
        foreach (var (id, record) in data.ChainOffers)
            _offers[id] = new ShopV2ChainOfferModel(world.References.ShopV2ChainOffers[id], record, world);
    }

    public event Action? OnOfferChanged;

    public IReadOnlyDictionary<string, ShopV2ChainOfferModel> Offers => _offers;
    public ShopV2ChainOfferModel? CurrentOffer { get; private set; }

    /// <summary>After the shop's own.</summary>
    public void Init() => Update();

    public void Update()
    {
        // A call either looks for a chain or ends the one that is over, so a successor waits for a
        // later call.
        if (CurrentOffer is null)
        {
            StartNext();
        }
        else if (!CurrentOffer.IsActive)
        {
            // Cleared first, so that listeners and the refill start out with no running chain.
            CurrentOffer = null;
            OnOfferChanged?.Invoke();
            _world.Player.ShopV2Model.PopulatePacks();
        }
    }

    public bool TrySetActiveOffer(ShopV2ChainOfferModel offer)
    {
        // Failure clears the current offer and still raises the event, so listeners must expect
        // null.
        CurrentOffer = offer.IsActive && offer.TryCreateSteps() ? offer : null;
        OnOfferChanged?.Invoke();
        return CurrentOffer is not null;
    }

    /// <summary>Opens the window of the next step, at most once a day.</summary>
    public void TryShowOffer()
    {
        if (CurrentOffer?.NeedToShowOffer() != true)
            return;
        if (CurrentOffer.GetCurrentStep() is not { } step)
        {
            GameLog.Error($"Chain offer {CurrentOffer.Description.Id} current step {CurrentOffer.CurrentStep} is null");
            return;
        }
        // Marked only once a step is found; the error path above leaves the time alone, so a later
        // call tries again.
        CurrentOffer.SetShown();
        _world.Providers.Dialogs.ShowPackDialog(step.Pack, "chain_offer", "by_time");
    }

    /// <summary>The chain that a pack is a step of; the running one, if several have it.</summary>
    public ShopV2ChainOfferModel? GetOffer(string packId)
    {
        if (CurrentOffer?.GotPack(packId) == true)
            return CurrentOffer;
        foreach (var offer in _offers.Values)
        {
            if (offer.GotPack(packId))
                return offer;
        }
        return null;
    }

    private void StartNext()
    {
        foreach (var (id, description) in _world.References.ShopV2ChainOffers)
        {
            if (!description.CheckActive(_world))
                continue;
            if (!_offers.TryGetValue(id, out var offer))
                _offers[id] = offer = new ShopV2ChainOfferModel(description, _data.ChainOffers.GetOrCreate(id), _world);
            // CheckActive above covers dates and levels only; IsActive also rules out a chain that
            // is already bought to the end.
            if (offer.IsActive && TrySetActiveOffer(offer))
                return;
        }
    }
}
