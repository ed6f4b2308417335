using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class TechnologiesData
{
    /// <summary>Ids that the player has not looked at yet.</summary>
    [JsonName("new_technologies")] public List<string> NewTechnologies = [];
}
