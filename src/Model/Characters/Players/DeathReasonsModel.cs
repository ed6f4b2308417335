/*
 * Tallies deaths by reason in the data object it is given, under lower-case reason names, and
 * reads the counts, the total and the last reason back from there.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Characters;

/// <summary>Counts what the player has died of.</summary>
public sealed class DeathReasonsModel(DeathReasonsData data)
{
    public static string GetReasonStr(DeathReason reason) => reason.ToString().ToLowerInvariant();

    public void RegisterDeath(DeathReason reason)
    {
        GameLog.Info($"Player Dead: {reason}");
        data.LastReason = GetReasonStr(reason);
        // GetCount gives 0 for a reason that has no entry yet, so a first death stores 1.
        data.DeathCount[data.LastReason] = GetCount(reason) + 1;
    }

    public int GetCount(DeathReason reason) => data.DeathCount.GetValueOrDefault(GetReasonStr(reason));

    public int GetTotalDeathsCount() => data.DeathCount.Values.Sum();

    /// <summary>
    /// Case is ignored because the name is stored in lower case; a missing or unknown name gives
    /// Other.
    /// </summary>
    public DeathReason GetLastReason() =>
        Enum.TryParse<DeathReason>(data.LastReason, ignoreCase: true, out var reason) ? reason : DeathReason.Other;
}
