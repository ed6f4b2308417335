using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Buildings;

/// <summary>Contributions to the clan base that left the player and await the clan server's word.</summary>
public sealed class BuilderRequestStashSystemData
{
    /// <summary>Number of the next request.</summary>
    [JsonName("index")] public int Index;

    [JsonName("request_stashes")] public List<StashRequestData> RequestStashes = [];
    [JsonName("very_stash")] public List<UnicodeStringData> VeryStash = [];
}
