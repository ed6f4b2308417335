/*
 * Holds the upload settings for analytics, filled in one go from the "client_to_etl" node.
 * ReadSwitches calls ReadClientToEtl as its last step and only if the document has that node;
 * otherwise the switches stay false, the numbers 0 and the set of names empty.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <content>How analytics rows are uploaded; periods in seconds, sizes in bytes.</content>
public sealed partial class ServerConfig
{
    /// <summary>
    /// Stays false without the node, and also when the constructor stops early because of a
    /// required update or a missing address.
    /// </summary>
    public bool ClientToEtlEnabled { get; private set; }

    public int ClientToEtlBufferSize { get; private set; }

    public int ClientToEtlBufferPeriod { get; private set; }

    public int ClientToEtlUpdatePeriod { get; private set; }

    public int ClientToEtlUseCacheSize { get; private set; }

    public int ClientToEtlAttemptsUntilFail { get; private set; }

    public int ClientToEtlDisableAfterFails { get; private set; }

    public bool ClientToEtlStoreInCacheAfterFail { get; private set; }

    public bool ClientToEtlRedirectFailedMessagesToAf { get; private set; }

    public bool ClientToEtlRedirectOutOfCacheMessagesToAf { get; private set; }

    public bool ClientToEtlSendCopiesToAf { get; private set; }

    /// <summary>None set: every event.</summary>
    public IReadOnlySet<string> ClientToEtlEventNames { get; private set; } = new HashSet<string>();

    /// <summary>
    /// Expects the "client_to_etl" node itself, not the whole document.
    /// </summary>
    private void ReadClientToEtl(RawNode node)
    {
        ClientToEtlEnabled = node.GetBool("enabled");
        ClientToEtlBufferSize = node.GetInt("buffer_size");
        ClientToEtlBufferPeriod = node.GetInt("buffer_period");
        ClientToEtlUpdatePeriod = node.GetInt("update_period");
        ClientToEtlUseCacheSize = node.GetInt("use_cache_size");
        ClientToEtlAttemptsUntilFail = node.GetInt("attempts_until_fail");
        ClientToEtlDisableAfterFails = node.GetInt("disable_after_fails");
        ClientToEtlStoreInCacheAfterFail = node.GetBool("store_in_cache_after_fail");
        ClientToEtlRedirectFailedMessagesToAf = node.GetBool("redirect_failed_messages_to_af");
        ClientToEtlRedirectOutOfCacheMessagesToAf = node.GetBool("redirect_out_of_cache_messages_to_af");
        // This key has no "to", unlike the two redirect keys above.
        ClientToEtlSendCopiesToAf = node.GetBool("send_copies_af");
        // A set, so a name listed twice counts once. An empty list means every event, not none.
        ClientToEtlEventNames = node.GetStringList("event_names").ToHashSet();
    }
}
