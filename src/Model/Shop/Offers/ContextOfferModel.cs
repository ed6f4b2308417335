/*
 * Joins the description of an offer with the player's saved record of it. Queries go through Data
 * and fall back to "not shown, not bought" when there is no record, so asking never creates one;
 * SetShownOnLocation and SetBought write through GetData, which does.
 * CheckAvailableInGlobalContext runs the conditions and GenerateOfferContent makes what is sold,
 * while ContextOffersSystem.TryShowOffer calls the latter and then records the showing. The
 * enabled and delayed flags live in the model and aren't written to the record.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>One context offer of the player. Its record is made when there is first something to remember.</summary>
/// <param name="records">Those of all offers, by id.</param>
[TypeFamily(typeof(ContextOfferDescription), typeof(Dictionary<string, ContextOfferData>), typeof(World))]
[TypeKey<ContextOfferModel>("context_offer", "cold_offer", "heat_offer", "canyon_offer", "canyon_offer_loose", "dialog_offer")]
public class ContextOfferModel(ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
{
    public ContextOfferDescription Description { get; } = description;

    /// <summary>Its trigger has fired, and it hasn't been shown since.</summary>
    public bool IsEnabledInSession { get; private set; }

    /// <summary>
    /// Once set it stays true for the life of the model, as nothing sets it back.
    /// </summary>
    public bool IsTriggerDelayed { get; private set; }

    /// <summary>When it was last shown.</summary>
    public double ShowTs => Data?.ShowTs ?? 0;

    protected World World { get; } = world;
    /// <summary>
    /// Looked up at each use, because GetData may put another object in the dictionary and a kept
    /// reference would go stale.
    /// </summary>
    protected ContextOfferData? Data => records.GetValueOrDefault(Description.Id);

    /// <summary>
    /// A purchase alone also makes the record, so this doesn't prove that the offer was shown.
    /// </summary>
    public bool IsDataExists() => Data is not null;

    public bool IsShown() => Data is { Shown: true };

    public bool IsShownOnLocation(string locationId) => Data?.ShownLocations.Contains(locationId) == true;

    public bool IsBought() => Data is { Bought: true };

    public void SetEnabledInSession(bool enabled) => IsEnabledInSession = enabled;

    public void SetTriggerDelayed() => IsTriggerDelayed = true;

    public void SetShownOnLocation(string locationId)
    {
        var data = GetData<ContextOfferData>();
        (data.ShowTs, data.Shown) = (World.TsNow.Now, true);
        // The time moves with each showing, but a location is listed once.
        if (!data.ShownLocations.Contains(locationId))
            data.ShownLocations.Add(locationId);
    }

    public virtual void SetBought() => GetData<ContextOfferData>().Bought = true;

    public virtual void OnStart() { }

    public double CalculateEndTs() => Description.OfferTimer.Evaluate(World);

    /// <summary>Null if its generator has nothing to sell.</summary>
    public OfferGeneratorResult? GenerateOfferContent()
    {
        var content = Description.Generator is { } generator ? generator.GenerateOfferContent(this, World) : new();
        // An expiry set by the generator is kept; zero or less means that it set none, and the
        // offer's own timer decides. Null passes through unchanged.
        return content is { ExpireTs: <= 0 } ? content with { ExpireTs = CalculateEndTs() } : content;
    }

    public bool CheckAvailableInGlobalContext(string locationId)
    {
        Log($"Start check for offer {Description.Id}");
        if (Description.Conditions.FindUnmet(this, locationId, World) is { } reason)
        {
            if (reason.Format.Length > 0)
                LogCheckFail(reason);
            return false;
        }
        Log($"Finish check for {Description.Id} with success");
        return true;
    }

    internal void Log(FormattableString message)
    {
        if (World.Providers.Debug.LogContextOffers)
            GameLog.Info($"#ContextOffers# {message}");
    }

    private void LogCheckFail(FormattableString reason) => Log($"Offer {Description.Id} is not available because {reason}");

    /// <summary>The record to write to. One that was saved for another kind is replaced.</summary>
    protected T GetData<T>() where T : ContextOfferData
    {
        // A record of a class derived from T is accepted too.
        if (Data is T saved)
            return saved;
        var fresh = DataFactory.CreateContextOfferData(Description.Type);
        if (Data is { } old)
            GameLog.Error($"Context \"{Description.Id}\" wipe data, because type changed {old.GetType().Name}->{fresh.GetType().Name}");
        // The factory goes by the offer's type, so that type must yield T or a class derived from
        // it. Otherwise the cast throws after the record has already been replaced.
        return (T)(records[Description.Id] = fresh);
    }
}
