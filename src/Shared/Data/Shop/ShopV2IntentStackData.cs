/*
 * Groups started purchases under one store transaction id, the latest at index 0.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2IntentStackData
{
    /// <summary>Newest first.</summary>
    [JsonName("intents")] public List<ShopV2IntentData> Intents = [];
}
