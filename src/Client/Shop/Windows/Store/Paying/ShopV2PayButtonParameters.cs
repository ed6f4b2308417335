using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>What a set of pay buttons sells.</summary>
/// <param name="Payment">The pack's own or its alternative; none hides the buttons.</param>
/// <param name="ResultObserver">Shows what the purchase brought.</param>
/// <param name="ResultIcon">For that window; without one the observer chooses.</param>
public readonly record struct ShopV2PayButtonParameters(
    ShopV2PackModel Pack,
    ShopV2Payment? Payment,
    ShopV2AnalyticsContext? AnalyticsContext,
    ShopV2RewardResultObserver? ResultObserver,
    string? ResultIcon = null);
