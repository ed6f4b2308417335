using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2ChainOfferData
{
    /// <summary>Steps bought so far.</summary>
    [JsonName("step")] public int Step;

    [JsonName("shown_ts")] public double ShownTs;

    /// <summary>The pack chosen for each step.</summary>
    [JsonName("packs")] public List<string>? Packs;
}
