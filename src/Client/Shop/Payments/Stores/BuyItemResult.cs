/*
 * Describes a purchase's outcome as one of three: success, deferred or error, where error is
 * whatever is neither of the others.
 */
namespace Murvel.Client.Shop;

public enum BrkStorePurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}

/// <summary>How a purchase ended for the one who began it.</summary>
/// <param name="Deferred">It will be paid later, outside the game.</param>
public sealed record BuyItemResult(bool Success, bool Deferred, string ErrorMessage = "", BrkStorePurchaseFailureReason FailureReason = 0)
{
    public static BuyItemResult SuccessResult { get; } = new(Success: true, Deferred: false);

    public static BuyItemResult DeferredResult { get; } = new(Success: false, Deferred: true);

    public bool Error => !Success && !Deferred;

    /// <summary>
    /// Meaningful for failures only: the success and deferred results carry the default reason 0,
    /// which is PurchasingUnavailable, so check Error before reading FailureReason.
    /// </summary>
    public bool ErrorIsUserCanceled => FailureReason == BrkStorePurchaseFailureReason.UserCancelled;

    public static BuyItemResult FailResult(string message, BrkStorePurchaseFailureReason reason = BrkStorePurchaseFailureReason.Unknown) =>
        new(Success: false, Deferred: false, message, reason);
}
