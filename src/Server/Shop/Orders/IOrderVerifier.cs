namespace Murvel.Server.Shop;

/// <summary>Asks one outside store about an order. A player's word proves nothing.</summary>
public interface IOrderVerifier
{
    /// <summary>Fails with any exception if the store can't be asked now.</summary>
    Task<StoreOrder> VerifyAsync(OrderClaim claim, CancellationToken late);
}

/// <summary>What a player says to have paid for.</summary>
/// <param name="Payload">The store's receipt.</param>
public sealed record OrderClaim(string Uid, string ProductId, string OrderId, string Payload);

/// <summary>An order as its store knows it.</summary>
/// <param name="Id">One for each payment, however the receipt is written.</param>
/// <param name="EndTs">When a subscription runs out, where the store tells.</param>
public sealed record StoreOrder(OrderState State, string Id, string ProductId, double? EndTs = null);

public enum OrderState
{
    /// <summary>It may still be paid.</summary>
    Open,

    Paid,

    Cancelled,

    /// <summary>There is no such order, or it is somebody else's.</summary>
    Refused,
}
