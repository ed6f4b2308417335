using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>When the profile has to reach the server. Periods are seconds of play.</summary>
public sealed class DemandingSaveDescription
{
    public DemandingSaveDescription(RawNode node)
    {
        FailedSaveRequestsMaxAllowedCount = node.GetInt("failed_save_requests_max_allowed_count");
        SaveTryDelay = node.GetInt("save_try_delay");
        SaveOnSyncMinDelay = node.GetInt("save_on_sync_min_delay");
        HistoryRevisionsSize = node.GetInt("history_revisions_size");
        Setups = new Descriptions<Setup> { CollectionName = "player/demanding_save" };
        var setups = node.TryGetNode("setups");
        foreach (var id in setups.Keys)
            Setups.Add(id, new Setup(id, setups.GetNode(id)));
        Builtin = new BuiltinSetups(Setups);
    }

    /// <summary>Failed uploads that are tried again; one that isn't overdue is given up then.</summary>
    public int FailedSaveRequestsMaxAllowedCount { get; }

    /// <summary>Seconds until a failed upload is tried again.</summary>
    public int SaveTryDelay { get; }

    /// <summary>How old the last local save may be to be uploaded without a new one.</summary>
    public int SaveOnSyncMinDelay { get; }

    /// <summary>How many tried revisions the profile remembers.</summary>
    public int HistoryRevisionsSize { get; }

    public Descriptions<Setup> Setups { get; }

    public BuiltinSetups Builtin { get; }
}
