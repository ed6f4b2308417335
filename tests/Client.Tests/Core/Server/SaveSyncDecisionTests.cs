/*
 * Runs a table of revisions through SaveSyncReloadKind.Decide: each row builds a local player and
 * what the server reports, and compares the reason for a reload, where null means that the local
 * profile stays.
 */
using Murvel.Client.Core;
using Murvel.Shared.Data;

namespace Murvel.Client.Tests.Core;

public sealed class SaveSyncDecisionTests
{
    /// <summary>Local revisions: played, last saved, last tried, last confirmed. The history is always 800, 900, 1000.</summary>
    [Theory]
    [InlineData("me", 1000, 1000, 1000, 900, 1000, null)]
    [InlineData("me", 1000, 1000, 1000, 900, 800, null)]
    [InlineData("other", 1000, 1000, 1000, 900, 1000, "out_of_sync_with_remote,me,1000-900/1000/[800 900 1000],other,1000")]
    [InlineData("me", 1000, 1000, 1000, 900, 1200, "out_of_sync_with_remote,me,1000-900/1000/[800 900 1000],me,1200")]
    [InlineData("me", 1000, 1000, 1200, 900, 1200, "remote_revision,me,1000-900,me,1200")]
    [InlineData("me", 50, 50, 0, 0, 51, null)]
    [InlineData("me", 50, 50, 0, 0, 52, "remote_revision_obsolete,me,50-???,me,52")]
    public void KeepsTheLocalProfileUnlessTheServerIsAhead(
        string serverId, long played, long saved, long tried, long stored, long remote, string? reason)
    {
        // The 0.9 puts the playing time between two whole seconds, which must not tip the outcome:
        // at 50.9, with nothing tried or stored, remote 51 still keeps the local profile and 52
        // doesn't.
        var local = new PlayerData
        {
            IdUser = "me",
            PlayingTimeTs = played + 0.9,
            LastSaveRevision = saved,
            LastTryRevision = tried,
            LastStoredRevision = stored,
            LastHistoryRevisions = [800, 900, 1000],
        };
        Assert.Equal(reason, SaveSyncReloadKind.Decide(local, new ServerSaveMeta(serverId, remote)).Reason);
    }
}
