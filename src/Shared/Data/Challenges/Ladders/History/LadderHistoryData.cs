using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderHistoryData
{
    /// <summary>The last finished ladder of each kind, by its name.</summary>
    [JsonName("ladders")] public Dictionary<string, HistoryLadderData> Ladders = [];
}
