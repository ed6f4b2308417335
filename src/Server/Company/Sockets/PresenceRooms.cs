/*
 * Keeps the players of each room and tells those in it of each other's arrival, changes and
 * departure. A player enters with TryEnter, is shown from the first spawn message that Receive
 * gets, and goes through Leave or when the same account enters again. Both dictionaries and the
 * players' state change under one lock, so a newcomer neither misses nor doubles somebody who
 * spawns at the same moment.
 */
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Company;

/// <summary>Who is where. An account is in one room at a time, and a room holds so many.</summary>
public sealed class PresenceRooms(int size)
{
    private readonly Lock _lock = new();
    private readonly Dictionary<string, List<PresencePlayer>> _rooms = [];
    /// <summary>
    /// The account's latest connection. A replaced one may still call Leave later, so entries are
    /// compared by player, not just by uid.
    /// </summary>
    private readonly Dictionary<string, PresencePlayer> _byUid = [];

    /// <summary>Ends the account's earlier connection, which may be one that the player has lost. False if the room is full.</summary>
    public bool TryEnter(PresencePlayer player)
    {
        lock (_lock)
        {
            if (_byUid.TryGetValue(player.Uid, out var earlier))
            {
                // Has to come before the room is looked up and counted. Whoever reconnects to a
                // full room of 10 leaves 9 behind and gets in again; and if they were alone, this
                // drops the room's list, so one fetched earlier would no longer be in the
                // dictionary.
                Remove(earlier);
                earlier.Socket.Abort();
            }

            if (!_rooms.TryGetValue(player.Room, out var room))
                _rooms.Add(player.Room, room = []);
            if (room.Count >= size)
                return false;

            room.Add(player);
            _byUid[player.Uid] = player;
            return true;
        }
    }

    public void Receive(PresencePlayer player, object message)
    {
        lock (_lock)
        {
            // Messages of a connection that was replaced or has left may still arrive; they are
            // dropped here.
            if (!_rooms.TryGetValue(player.Room, out var room) || !room.Contains(player))
                return;

            // Only the first spawn counts. A later one goes on to Apply, which doesn't know it and
            // returns false, and whatever comes before the first is ignored.
            if (message is ComRequestSpawn place && !player.IsSpawned)
            {
                player.Spawn(place);
                foreach (var other in Others(room, player))
                    player.Socket.Enqueue(other.PackAppearance());
                SendToOthers(room, player, player.PackAppearance());
            }
            else if (player.IsSpawned && player.Apply(message))
            {
                // Packed only after Apply, which has put the player's real id into the message.
                SendToOthers(room, player, player.Socket.Pack(message));
            }
        }
    }

    /// <summary>Ends the player's connection, if there is one.</summary>
    public void Dismiss(string uid)
    {
        // Only aborts. The player stays in the room until the connection's own end leads to Leave.
        lock (_lock)
            _byUid.GetValueOrDefault(uid)?.Socket.Abort();
    }

    public void Leave(PresencePlayer player)
    {
        lock (_lock)
            Remove(player);
    }

    /// <summary>
    /// Those who haven't spawned are neither shown nor sent anything; they get all appearances when
    /// they spawn.
    /// </summary>
    private static IEnumerable<PresencePlayer> Others(List<PresencePlayer> room, PresencePlayer player) =>
        room.Where(other => other != player && other.IsSpawned);

    /// <param name="frame">All of them share it.</param>
    private static void SendToOthers(List<PresencePlayer> room, PresencePlayer player, byte[] frame)
    {
        foreach (var other in Others(room, player))
            other.Socket.Enqueue(frame);
    }

    private void Remove(PresencePlayer player)
    {
        // When an earlier connection leaves late, the uid already belongs to the newer one, which
        // must stay.
        if (_byUid.GetValueOrDefault(player.Uid) == player)
            _byUid.Remove(player.Uid);
        // A second removal of the same player ends here, so the others hear of a departure once.
        if (!_rooms.TryGetValue(player.Room, out var room) || !room.Remove(player))
            return;

        if (room.Count == 0)
            _rooms.Remove(player.Room);
        if (player.IsSpawned)
            SendToOthers(room, player, player.Socket.Pack(new ComAnswerDisconnect { UidHash = player.Id }));
    }
}
