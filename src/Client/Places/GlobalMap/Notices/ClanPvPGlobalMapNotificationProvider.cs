/*
 * Queues news for the raid places that the clan model reports, once at the start and again
 * whenever a place is added.
 */
using Murvel.Model.Company;

namespace Murvel.Client.Places;

/// <summary>Tells that the clan can raid another one's grounds.</summary>
public sealed class ClanPvPGlobalMapNotificationProvider : GlobalMapNotificationProvider
{
    private ClanPvPModel Raids => World.Player.ClanPvP;

    /// <summary>
    /// The added id is ignored, since Check reads the whole list anew.
    /// </summary>
    protected override void Subscribe() => Subscriptions.Add(Raids, nameof(Raids.OnLocationAdded), (string _) => Check());

    protected override void Check()
    {
        foreach (var id in Raids.GetNotifications())
        {
            // An id without a description in the references is passed over.
            if (World.References.GlobalMapLocations.TryGetValue(id, out var grounds))
                Announce(grounds, PointOf(grounds), "ui_newbase_event_header", ts: 0, Raids.ResetNotifications);
        }
    }
}
