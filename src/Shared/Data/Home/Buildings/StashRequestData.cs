using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public partial class StashRequestData
{
    [JsonName("index")] public int Index;

    /// <summary>The player's clan when the request was made.</summary>
    [JsonName("clan_id")] public string? ClanId;

    /// <summary>The server turned it down: the contents go back to the player.</summary>
    [JsonName("refund")] public bool Refund;

    /// <summary>By item id.</summary>
    [JsonName("resources")] public Dictionary<string, int> Resources = [];

    /// <summary>Copies of contributed items that have a state of their own.</summary>
    [JsonName("stored_stacks")] public List<InventoryStackData> StoredStacks = [];
}
