using System.Collections.Concurrent;

namespace Murvel.Server.Company;

/// <summary>The players who are connected to the clans, by the uid that the members know them by. Each has one connection, the newest.</summary>
public sealed class ClanConnections
{
    private readonly ConcurrentDictionary<string, MessageSocket> _sockets = new();

    /// <summary>Those whose login is about to be committed.</summary>
    private readonly ConcurrentDictionary<string, bool> _expected = new();

    public IReadOnlyCollection<string> MemberUids => [.. _sockets.Keys];

    public bool IsOnline(string memberUid) => _sockets.ContainsKey(memberUid) || _expected.ContainsKey(memberUid);

    public void Expect(string memberUid) => _expected[memberUid] = true;

    /// <summary>Ends the player's former connection.</summary>
    public void Add(string memberUid, MessageSocket socket)
    {
        if (_sockets.TryGetValue(memberUid, out var former) && former != socket)
            former.Abort();
        _sockets[memberUid] = socket;
        _expected.TryRemove(memberUid, out _);
    }

    /// <returns>False if a newer connection has taken its place.</returns>
    public bool Remove(string memberUid, MessageSocket socket)
    {
        _expected.TryRemove(memberUid, out _);
        return _sockets.TryRemove(KeyValuePair.Create(memberUid, socket));
    }

    public void Push(string memberUid, object message)
    {
        if (_sockets.TryGetValue(memberUid, out var socket))
            socket.Push(message);
    }
}
