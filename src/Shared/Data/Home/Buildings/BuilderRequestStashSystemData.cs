using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Contributions to the clan base that left the player and await the clan server's word.</summary>
public sealed class BuilderRequestStashSystemData
{
    /// <summary>Number of the next request.</summary>
    [JsonName("index")] public int Index;

    [JsonName("request_stashes")] public List<StashRequestData> RequestStashes = [];

    /// <summary>Nothing in the game fills it; a save that holds such texts keeps them.</summary>
    [JsonName("very_stash")] public List<UnicodeStringData> VeryStash = [];
}
