using System.Text;
using Murvel.Shared.Network.Chat;

namespace Murvel.Server.Company;

/// <summary>Who is connected to the chat, and listens to which public channels.</summary>
public sealed class ChatRooms
{
    /// <summary>Players who are told of each other in a channel; whoever comes later only listens.</summary>
    private const int MostSeen = 100;

    /// <summary>Bytes. The ids of all who are seen have to fit into one message.</summary>
    private const int LongestSeenId = 128;

    /// <summary>Channels of one player, who needs that of the language and two of the clan.</summary>
    private const int MostChannels = 6;

    private readonly Lock _lock = new();
    private readonly Dictionary<string, ChatPlayer> _players = [];
    private readonly Dictionary<string, Audience> _channels = [];

    /// <summary>Ends the account's earlier connection.</summary>
    public void Enter(ChatPlayer player)
    {
        ChatPlayer? earlier;
        lock (_lock)
        {
            earlier = _players.GetValueOrDefault(player.Uid);
            _players[player.Uid] = player;
        }

        if (earlier is null)
            return;

        Leave(earlier);
        earlier.Socket.Abort();
    }

    /// <summary>Ends the player's connection, if there is one.</summary>
    public void Dismiss(string uid)
    {
        lock (_lock)
            _players.GetValueOrDefault(uid)?.Socket.Abort();
    }

    public void Leave(ChatPlayer player)
    {
        lock (_lock)
        {
            if (_players.GetValueOrDefault(player.Uid) == player)
                _players.Remove(player.Uid);
            foreach (var channel in player.Channels.ToList())
                LeaveChannel(player, channel);
        }
    }

    /// <param name="onJoined">Gets how many listen, and who of them is seen. Later changes are sent after it.</param>
    /// <returns>False for a player who is gone, or listens to too much.</returns>
    public bool TryJoin(ChatPlayer player, string channel, Action<int, IEnumerable<string>> onJoined)
    {
        lock (_lock)
        {
            if (_players.GetValueOrDefault(player.Uid) != player || (player.Channels.Count >= MostChannels && !player.Channels.Contains(channel)))
                return false;

            player.Channels.Add(channel);
            if (!_channels.TryGetValue(channel, out var audience))
                _channels.Add(channel, audience = new Audience([], []));
            if (audience.Listeners.Add(player) && audience.Seen.Count < MostSeen && Encoding.UTF8.GetByteCount(player.Uid) <= LongestSeenId)
            {
                audience.Tell(player, channel, isOnline: true);
                audience.Seen.Add(player);
            }

            onJoined(audience.Listeners.Count, audience.Seen.Select(static one => one.Uid));
            return true;
        }
    }

    public void Leave(ChatPlayer player, string channel)
    {
        lock (_lock)
            LeaveChannel(player, channel);
    }

    /// <summary>The public channels to which somebody listens.</summary>
    public List<string> ListChannels(string prefix)
    {
        lock (_lock)
            return [.. _channels.Keys.Where(channel => channel.StartsWith(prefix, StringComparison.Ordinal))];
    }

    /// <param name="members">Only they may hear it, and others have to leave; none: everybody.</param>
    public void SendTo(string channel, byte[] frame, IReadOnlySet<string>? members)
    {
        lock (_lock)
        {
            if (!_channels.TryGetValue(channel, out var audience))
                return;

            foreach (var stranger in audience.Listeners.Where(player => members?.Contains(player.Uid) == false).ToList())
                LeaveChannel(stranger, channel);
            foreach (var player in audience.Listeners)
                player.Socket.Send(frame);
        }
    }

    /// <summary>Does nothing while the player is away.</summary>
    public void SendToPlayer(string uid, byte[] frame)
    {
        lock (_lock)
            _players.GetValueOrDefault(uid)?.Socket.Send(frame);
    }

    private void LeaveChannel(ChatPlayer player, string channel)
    {
        if (!player.Channels.Remove(channel))
            return;

        var audience = _channels[channel];
        audience.Listeners.Remove(player);
        if (audience.Seen.Remove(player))
            audience.Tell(player, channel, isOnline: false);
        if (audience.Listeners.Count == 0)
            _channels.Remove(channel);
    }

    /// <param name="Seen">Those of the listeners who are told of each other.</param>
    private sealed record Audience(HashSet<ChatPlayer> Listeners, HashSet<ChatPlayer> Seen)
    {
        public void Tell(ChatPlayer player, string channel, bool isOnline)
        {
            var frame = ChatSocket.Encode(new ClientStatusUpdate { ChannelId = channel, ClientId = player.Uid, IsOnline = isOnline });
            foreach (var other in Seen)
                other.Socket.Send(frame);
        }
    }
}
