/*
 * Queues news of the clan's grounds while the player is in a clan and not yet notified, looking
 * once at the start and again on each state change.
 */
using Murvel.Model.Company;
using Murvel.Shared.Data;

namespace Murvel.Client.Places;

/// <summary>Tells that the grounds of the player's clan can be visited.</summary>
public sealed class ClanBaseGlobalMapNotificationProvider : GlobalMapNotificationProvider
{
    private ClanPlayerModel Clan => World.Player.Clan;

    protected override void Subscribe() => Subscriptions.Add(Clan, nameof(Clan.OnStateChange), Check);

    protected override void Check()
    {
        // SetNotified goes along as the shown callback, so queueing alone doesn't mark the news as
        // told.
        if (Clan is { State: PlayerClanState.InClan, IsNotified: false }
            && World.References.GlobalMapLocations.TryGetValue(World.GlobalMapMovement.ClanLocationId, out var grounds))
            Announce(grounds, PointOf(grounds), "ui_event_dialog_caption", ts: 0, Clan.SetNotified);
    }
}
