using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>
/// Store purchases that were begun and aren't confirmed yet. Each is saved under its product's id with the goods that it is to
/// deliver, since the store may confirm it after a restart, or days later.
/// </summary>
public sealed class ShopV2IntentsModel(Dictionary<string, ShopV2IntentStackData> data, World world)
{
    /// <summary>After so many seconds a purchase was most likely given up.</summary>
    private const double IntentLifeTime = DateTimeExtension.SecondsPerDay;

    public void Init() => Validate();

    /// <summary>Drops stale intents but the newest of each product: a store can have one payment for it pending, however long.</summary>
    public void Validate()
    {
        foreach (var (transactionId, stack) in data)
        {
            var newest = stack.Intents.Where(IsStale).MaxBy(intent => intent.Ts);
            for (var i = 0; i < stack.Intents.Count;)
            {
                if (stack.Intents[i] == newest || !IsStale(stack.Intents[i]))
                {
                    i++;
                    continue;
                }

                var intent = stack.Intents.FastRemoveReorder(i);
                GameLog.Info($"Intent removed during validation. transaction: {transactionId}, pack: {intent.PackId}, ts: {intent.Ts}");
            }
        }
        data.RemoveWhere(transactionId => data[transactionId].Intents.Count == 0);
    }

    /// <summary>The first: the newest, until one is removed and the last takes its place.</summary>
    public ShopV2IntentData? GetIntent(string transactionId) => data.GetValueOrDefault(transactionId)?.Intents.FirstOrDefault();

    public void RemoveIntent(string? transactionId)
    {
        if (transactionId is null || !data.TryGetValue(transactionId, out var stack))
            return;
        if (stack.Intents.Count > 1)
            stack.Intents.FastRemoveReorder(0);
        else
            data.Remove(transactionId);
    }

    /// <summary>Draws the pack's goods and keeps them.</summary>
    /// <returns>The product to buy; null if the pack has none.</returns>
    public string? CreateAndStashIntent(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        string? product = string.IsNullOrEmpty(pack.Payment.TransactionId) ? pack.AltPayment?.TransactionId : pack.Payment.TransactionId;
        if (AcquireTransactionId(product) is not { } transactionId)
            return null;
        data.GetOrCreate(transactionId).Intents.Insert(0, CreateIntentData(pack, analyticsContext));
        return transactionId;
    }

    /// <summary>A product of the same price that no purchase waits under, so that confirmations can be told apart.</summary>
    public string? AcquireTransactionId(string? defaultTransactionId)
    {
        if (string.IsNullOrEmpty(defaultTransactionId))
            return null;
        var group = world.References.FindShopV2TransactionGroup(defaultTransactionId)?.Transactions ?? [];
        return group.FirstOrDefault(id => !data.ContainsKey(id))
            ?? group.FirstOrDefault(id => data[id].Intents.TrueForAll(IsStale))
            ?? defaultTransactionId;
    }

    private ShopV2IntentData CreateIntentData(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext) => new()
    {
        Ts = world.TsNow.Now,
        PackId = pack.Description.Id,
        Items = pack.GetResultItems().ConvertAll(item => item.GetData()),
        AnalyticsContext = analyticsContext.GetDataForIntent(),
    };

    private bool IsStale(ShopV2IntentData intent) => world.TsNow.Now - intent.Ts > IntentLifeTime;
}
