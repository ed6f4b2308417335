using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Characters;

public sealed class DropPowerStatData
{
    [JsonName("amount")] public int Amount;
}
