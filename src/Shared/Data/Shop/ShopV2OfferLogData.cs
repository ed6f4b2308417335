/*
 * Remembers the current and the previous offer of one kind, each as a transaction id with its own
 * bought flag. Move both values of a pair together, or a purchase is credited to the wrong offer.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2OfferLogData
{
    [JsonName("current_transaction_id")] public string? CurrentTransactionId;
    [JsonName("previous_transaction_id")] public string? PreviousTransactionId;
    [JsonName("previous_bought")] public bool PreviousBought;
    [JsonName("current_bought")] public bool CurrentBought;

    /// <summary>No offer of this kind is asked for before.</summary>
    [JsonName("cooldown_ts")] public double CooldownTs;
}
