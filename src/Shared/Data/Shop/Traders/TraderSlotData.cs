using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class TraderSlotData
{
    [JsonName("index")] public int SlotIndex;

    /// <summary>-1 when no lot is available.</summary>
    [JsonName("lot")] public int LotIndex;

    [JsonName("sold")] public int SoldAmount;
}
