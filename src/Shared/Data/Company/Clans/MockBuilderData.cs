using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Grounds that lie in a file, in place of a server.</summary>
public sealed class MockBuilderData : ClanGroundsData
{
    /// <summary>Of the player whose grounds they are.</summary>
    [JsonName("clan_uid")] public string? ClanUid;

    [JsonName("is_in_clan")] public bool IsInClan;

    /// <summary>A switch for tests: requests fail.</summary>
    [JsonName("test_fail_requests")] public bool TestFailRequests;

    /// <summary>A switch for tests: whatever is brought is given back.</summary>
    [JsonName("test_refund")] public bool TestRefund;
}
