namespace Murvel.Server.Company;

/// <summary>Who is connected to the chat, and listens to which public channels.</summary>
public sealed class ChatRooms
{
    private readonly Lock _lock = new();
    private readonly Dictionary<string, ChatPlayer> _players = [];
    private readonly Dictionary<string, HashSet<ChatPlayer>> _channels = [];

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

    public void Leave(ChatPlayer player)
    {
        lock (_lock)
        {
            if (_players.GetValueOrDefault(player.Uid) == player)
                _players.Remove(player.Uid);
            foreach (var channel in _channels.Where(channel => channel.Value.Contains(player)).Select(static channel => channel.Key).ToList())
                LeaveChannel(player, channel);
        }
    }

    public void Join(ChatPlayer player, string channel)
    {
        lock (_lock)
        {
            if (_players.GetValueOrDefault(player.Uid) != player)
                return; // It has ended meanwhile.
            if (!_channels.TryGetValue(channel, out var listeners))
                _channels.Add(channel, listeners = []);
            listeners.Add(player);
        }
    }

    public void Leave(ChatPlayer player, string channel)
    {
        lock (_lock)
            LeaveChannel(player, channel);
    }

    public int CountIn(string channel)
    {
        lock (_lock)
            return _channels.GetValueOrDefault(channel)?.Count ?? 0;
    }

    /// <param name="members">Only they may hear it; none: everybody.</param>
    public void SendTo(string channel, byte[] frame, IReadOnlySet<string>? members)
    {
        lock (_lock)
        {
            foreach (var player in _channels.GetValueOrDefault(channel) ?? [])
            {
                if (members?.Contains(player.Uid) != false)
                    player.Socket.Send(frame);
            }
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
        if (_channels.TryGetValue(channel, out var listeners) && listeners.Remove(player) && listeners.Count == 0)
            _channels.Remove(channel);
    }
}
