/*
 * Builds a model for each context offer, shows offers on request and passes on delayed calls.
 * TryShowOffer goes from the clocks to the generated content, to the pack, to the OnOfferShow
 * event, and only then records the showing and sets the clocks. It doesn't run the offer's
 * conditions; that is CheckAvailableInGlobalContext, a separate call. Receivers wait either in a
 * queue by time, emptied by OnUpdate, or in a list that WhenNothingOnScreen runs.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

public interface ITimeDelayElapsedReceiver
{
    void TimeDelayElapsed();
}

public interface IWhenNothingOnScreenOnRequestReceiver
{
    void WhenNothingOnScreenOnRequest();
}

/// <summary>All context offers of the player. The scene decides when to try one; this turns it into a pack.</summary>
public sealed class ContextOffersSystem
{
    private readonly World _world;
    private readonly OrderedDictionary<string, ContextOfferModel> _models = [];
    private readonly PriorityQueue<ITimeDelayElapsedReceiver, double> _timeDelayCallbacks = new();
    private List<IWhenNothingOnScreenOnRequestReceiver> _whenNothingOnScreenCallbacks = [];

    public ContextOffersSystem(ContextOffersSystemData data, string? offerModeId, World world)
    {
        _world = world;
        var modes = world.References.OfferSystem.OfferModes;
        // An unknown or missing mode id falls back to "default", which therefore has to exist in
        // the references.
        OfferMode = modes.GetValueOrDefault(offerModeId ?? "") ?? modes["default"];
        foreach (var (id, description) in world.References.ContextOffers)
            _models[id] = ModelFactoryManager.Build<ContextOfferModel>(description.Type, description, data.ContextOffersData, world);
    }

    /// <summary>With the recipe's id.</summary>
    public event Action<string>? OnHideRecipeUpdateDialog;

    /// <summary>With the pack, and the via and sub-via for analytics.</summary>
    public event Action<ShopV2PackModel, string, string>? OnOfferShow;

    /// <summary>In the order in which they are tried.</summary>
    public IReadOnlyDictionary<string, ContextOfferModel> Models => _models;

    public OfferModeDescription OfferMode { get; }

    private double Now => _world.TsNow.Now;

    public void OnStart()
    {
        foreach (var model in _models.Values)
            model.OnStart();
    }

    /// <summary>Makes the delayed calls that are due.</summary>
    public void OnUpdate()
    {
        // Each receiver is taken out before its call, so it may register again from within. At
        // 100, those due at 90 and 100 run and one at 120 waits; a new time that is already due
        // runs in the same loop.
        while (_timeDelayCallbacks.TryPeek(out _, out double time) && time <= Now)
            _timeDelayCallbacks.Dequeue().TimeDelayElapsed();
    }

    public bool TryShowOffer(ContextOfferModel offer, string currentLocationId, bool ignoreCooldownTime)
    {
        var description = offer.Description;
        offer.Log($"try show offer \"{description.Id}\" on \"{currentLocationId}\"");
        var (clock, secondClock) = (FindClock(description.ShowTimerResource), FindClock(description.SecondaryShowTimerResource));
        // Ignoring the cooldown skips only this test. A showing still sets both clocks below.
        if (!ignoreCooldownTime && !(IsTimeToShowOffer(clock) && IsTimeToShowOffer(secondClock)))
            return false;
        var content = offer.GenerateOfferContent();
        // Only logs. Content without items still goes on to TryCreateContextOfferPack, which
        // decides whether there is a pack.
        if (content?.Items is not { Count: > 0 })
            offer.Log($"Offer \"{description.Id}\" generated without content (Items == null or 0)");
        if (content is null || _world.Player.ShopV2Model.TryCreateContextOfferPack(description.Id, content) is not { } pack)
            return false;

        // Handlers run before the showing is recorded, so during the event the offer and its
        // clocks still have their earlier state.
        OnOfferShow?.Invoke(pack, "special_offer", "context_offer_logic");
        offer.SetShownOnLocation(currentLocationId);
        // With Now 1000 and a delay of 600, offers that share this resource wait until 1600.
        clock?.Amount = Now + description.ShowTimerDelay;
        // Without a second clock the right side isn't evaluated, so no random number is drawn.
        if (description.SecondaryShowTimerDelayRange is [var min, var max])
            secondClock?.Amount = Now + _world.Randoms.EngineRange((float)min, (float)max);
        offer.SetEnabledInSession(false);
        return true;
    }

    /// <summary>
    /// An offer without a clock is never held back, and the exact moment already counts as time.
    /// </summary>
    public bool IsTimeToShowOffer(Resource? clock) => clock is null || Now >= clock.Amount;

    public bool IsContextOffer(string packId) => _models.ContainsKey(packId);

    /// <summary>
    /// The id must be that of a context offer, or the lookup throws; IsContextOffer tells
    /// beforehand.
    /// </summary>
    public void SetBought(string packId) => _models[packId].SetBought();

    /// <summary>A receiver that waits already gets the new time. The calls aren't saved.</summary>
    public void RegisterTimeDelayCallback(ITimeDelayElapsedReceiver receiver, double time)
    {
        // The queue would accept the same receiver twice and call it twice.
        _timeDelayCallbacks.Remove(receiver, out _, out _);
        _timeDelayCallbacks.Enqueue(receiver, time);
    }

    public void RegisterCallWhenNothingOnScreen(IWhenNothingOnScreenOnRequestReceiver receiver)
    {
        if (!_whenNothingOnScreenCallbacks.Contains(receiver))
            _whenNothingOnScreenCallbacks.Add(receiver);
        _world.Providers.Dialogs.CallWhenNoDialogsOnScreen(WhenNothingOnScreen);
    }

    public void WhenNothingOnScreen()
    {
        // Reset first, or it would cancel the request of a receiver that registers again.
        _world.Providers.Dialogs.ResetWhenNothingOnScreen();
        var receivers = _whenNothingOnScreenCallbacks;
        // The list is swapped before the calls, so a receiver that registers again joins the next
        // round and doesn't change the list being walked.
        _whenNothingOnScreenCallbacks = [];
        receivers.ForEach(receiver => receiver.WhenNothingOnScreenOnRequest());
    }

    /// <summary>
    /// Doesn't withdraw the request made to the dialogs; when that comes, it finds nobody to call.
    /// During a round it clears the new list, not the one being run.
    /// </summary>
    public void ClearWhenNothingOnScreenHandlers() => _whenNothingOnScreenCallbacks.Clear();

    public void CallOnHideRecipeUpdateDialog(string recipeId) => OnHideRecipeUpdateDialog?.Invoke(recipeId);

    private Resource? FindClock(string resourceId) => resourceId.Length > 0 ? _world.Player.Resources[resourceId] : null;
}
