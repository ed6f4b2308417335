namespace Murvel.Server.Shop;

/// <summary>Takes the player's word. Only a server that was started for that has it.</summary>
internal sealed class TestOrders : IOrderVerifier
{
    public Task<StoreOrder> VerifyAsync(OrderClaim claim, CancellationToken late) =>
        Task.FromResult(new StoreOrder(claim.OrderId.Length > 0 ? OrderState.Paid : OrderState.Refused, claim.OrderId, claim.ProductId));
}
