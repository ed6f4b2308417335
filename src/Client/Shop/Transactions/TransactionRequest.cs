using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>A purchase that a store has made, for the server to check.</summary>
/// <param name="Command">The payment command of that store.</param>
/// <param name="Payload">The store's receipt.</param>
/// <param name="Callback">Gets the server's verdict: "ok", "exists", "bad_order", "missing" or "error".</param>
public sealed record TransactionRequest(
    CommandType Command, string ProductId, string OrderId, string Payload, string? PackId, string? PackContent, Action<string> Callback);
