using Murvel.Model.Characters;
using Murvel.Model.Shop;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Core;

/// <content>Resources, wallets and memberships.</content>
public sealed partial class Player
{
    public const string DonutResourceId = "donut";
    public const string GoldResourceId = "gold";

    private const string EnergyResourceId = "energy";
    private const string CustomizationAppliedResourceId = "customization_applied";
    private const string DefaultQuantileId = "q0";

    private readonly RecoveryResource[] _recoveryResources;

    public ResourceCollection Resources { get; }

    /// <summary>The premium currency. It changes only by <see cref="ApplyTransactionReceipt"/>.</summary>
    public StaticResource Donut { get; }

    public RecoveryResource Energy { get; }

    public PlayerTransactionsModel PlayerTransactionsModel { get; }

    public SubscriptionsHistoryModel SubscriptionsHistory { get; }

    public VipsModel Vips { get; }

    public RewardCalendarModel RewardCalendar { get; }

    public AdsSystemModel AdsSystemModel { get; }

    public QuantileDescription Quantile { get; }

    public int CustomizationsApplied => (int)Resources[CustomizationAppliedResourceId].Amount;

    public bool FirstTimeCustomizationApplied => CustomizationsApplied != 0;

    public bool FreeCustomizationsLimitReached => CustomizationsApplied > 1;

    public void SetCustomizationApplied() => Resources[CustomizationAppliedResourceId].Amount++;

    /// <summary>Pays or grants a coin definition.</summary>
    /// <param name="coinDefinition">The amount and its coin type.</param>
    /// <param name="timePriceState">Replaces the amount.</param>
    /// <param name="dynamicTypeState">Replaces the coin type.</param>
    /// <param name="sender">Where the coins come from; no journal keeps it.</param>
    /// <param name="receiver">Where the coins go; no journal keeps it.</param>
    public void ApplyTransactionReceipt(
        CoinDefinitionDescription coinDefinition,
        TimePriceCalculator.State? timePriceState = null,
        DynamicTypeState? dynamicTypeState = null,
        string sender = "",
        string receiver = "") =>
        PlayerTransactionsModel.ApplyTransactionReceipt(coinDefinition, timePriceState, dynamicTypeState);

    /// <summary>Grants what is due whenever the player arrives in a location.</summary>
    public void RegularReward()
    {
        if (_world.References.LegacyDailyReward.Check(this, _world))
            _world.References.LegacyDailyReward.Apply(this, _world);
        TopUpOffers.ClaimOutdatedOffers();
    }

    private QuantileDescription FindQuantile()
    {
        var quantiles = _world.References.Quantiles;
        return quantiles.GetValueOrDefault(_world.UserPersonalConfig.PayerQuantile ?? string.Empty) ?? quantiles[DefaultQuantileId];
    }
}
