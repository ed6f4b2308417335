/*
 * Tracks progress through one chain on top of its saved record. The record's Step counts the steps
 * already bought, and the current step, the bought checks and the end of the chain all follow from
 * it. TryCreateSteps has to succeed before the step lookups find anything.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

public sealed record ChainOfferStepModel(ShopV2PackModel Pack, ShopV2ChainOfferStepDescription Step);

/// <summary>How far the player has come in one chain.</summary>
public sealed class ShopV2ChainOfferModel(ShopV2ChainOfferDescription description, ShopV2ChainOfferData data, World world)
{
    public ShopV2ChainOfferDescription Description { get; } = description;

    /// <summary>By number, from 1; empty until the chain runs.</summary>
    public IReadOnlyDictionary<int, ChainOfferStepModel> Steps { get; private set; } = new Dictionary<int, ChainOfferStepModel>();

    /// <summary>The one to buy next.</summary>
    public int CurrentStep => data.Step + 1;

    /// <summary>
    /// With 3 steps, a saved Step of 3 ends the chain; CurrentStep is then 4, past the last one.
    /// </summary>
    public bool IsBought => data.Step >= Description.Steps.Count;
    public bool IsActive => Description.CheckActive(world) && !IsBought;

    public bool TryCreateSteps()
    {
        // On failure Steps keeps what it held before.
        if (!world.Player.ShopV2Model.TryCreateChainOfferSteps(data, Description, out var steps))
            return false;
        Steps = steps;
        return true;
    }

    public bool GotPack(string packId) => data.Packs?.Contains(packId) == true;

    public ChainOfferStepModel? GetCurrentStep() => Steps.GetValueOrDefault(CurrentStep);

    public bool IsPackBought(ShopV2PackModel pack) => Steps.Any(step => step.Value.Pack == pack && step.Key <= data.Step);

    /// <summary>
    /// A ShownTs of 0 means not shown yet. The comparison is strict, so exactly one day after the
    /// last showing is still too early.
    /// </summary>
    public bool NeedToShowOffer() => IsActive && (data.ShownTs == 0 || world.TsNow.Now - data.ShownTs > DateTimeExtension.SecondsPerDay);

    public void SetShown() => data.ShownTs = world.TsNow.Now;

    public void AddStep() => data.Step++;

    /// <summary>Seconds left.</summary>
    public double GetExpiringTime() => IsActive ? Description.EndTs - world.TsNow.Now : 0;
}
