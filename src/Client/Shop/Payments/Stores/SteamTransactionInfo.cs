namespace Murvel.Client.Shop;

/// <summary>A product of the game under the name that one desktop store has for it.</summary>
public record SteamBrackmorMap(string BrackmorItemId);

/// <summary>How far a purchase in that store is.</summary>
/// <param name="OrderId">The store's number.</param>
public sealed record SteamTransactionInfo(string BrackmorItemId, SteamTransactionStatus Status, ulong OrderId, string TransactionId)
    : SteamBrackmorMap(BrackmorItemId);

public enum SteamTransactionStatus
{
    Pending,
    Authorized,
    WaitingForFinish,
}
