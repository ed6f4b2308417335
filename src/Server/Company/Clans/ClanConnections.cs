using System.Collections.Concurrent;

namespace Murvel.Server.Company;

/// <summary>The players who are connected to the clans. Each has one connection, the newest.</summary>
public sealed class ClanConnections
{
    private readonly ConcurrentDictionary<string, ClanVisitor> _visitors = new();

    /// <summary>Those whose login is about to be committed.</summary>
    private readonly ConcurrentDictionary<string, bool> _expected = new();

    public IEnumerable<ClanVisitor> Visitors => _visitors.Values;

    public bool IsOnline(string memberUid) => _visitors.ContainsKey(memberUid) || _expected.ContainsKey(memberUid);

    public void Expect(string memberUid) => _expected[memberUid] = true;

    /// <summary>Ends the player's former connection.</summary>
    public void Add(ClanVisitor visitor)
    {
        if (_visitors.TryGetValue(visitor.MemberUid, out var former) && former.Socket != visitor.Socket)
            former.Socket.Abort();
        _visitors[visitor.MemberUid] = visitor;
        _expected.TryRemove(visitor.MemberUid, out _);
    }

    /// <summary>Ends the player's connection, if there is one.</summary>
    public void Dismiss(string memberUid) => _visitors.GetValueOrDefault(memberUid)?.Socket.Abort();

    /// <returns>False if a newer connection has taken its place.</returns>
    public bool Remove(ClanVisitor visitor)
    {
        _expected.TryRemove(visitor.MemberUid, out _);
        return _visitors.TryRemove(KeyValuePair.Create(visitor.MemberUid, visitor));
    }

    /// <summary>A message that goes to several players in a row is packed once.</summary>
    public void Push(IEnumerable<(string MemberUid, object Message)> messages)
    {
        (object? Message, byte[] Frame) packed = (null, []);
        foreach (var (memberUid, message) in messages)
        {
            if (!_visitors.TryGetValue(memberUid, out var visitor))
                continue;
            if (message != packed.Message)
                packed = (message, visitor.Socket.Pack(message));
            visitor.Socket.Enqueue(packed.Frame);
        }
    }
}
