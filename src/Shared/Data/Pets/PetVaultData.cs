using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PetVaultData
{
    /// <summary>How often the vault was extended.</summary>
    [JsonName("bought_slots_level")] public int BoughtSlotsLevel;
}
