using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>All revisions ascend.</summary>
public sealed class DemandingSaveOrderBookData
{
    [JsonName("save_setups")] public List<string> SaveSetups = [];

    /// <summary>Revisions at which a save should be tried.</summary>
    [JsonName("soft_try_revision_book")] public List<long> SoftTryRevisionBook = [];

    /// <summary>Revisions by which a save must have happened.</summary>
    [JsonName("dead_line_revision_book")] public List<long> DeadLineRevisionBook = [];
}
