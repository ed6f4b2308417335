using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Company;

/// <summary>What one player does with the clans, for the length of one transaction.</summary>
/// <param name="person">The player as they connected; none for work that no connection asked for.</param>
public sealed class ClanWork(PlayerAccount player, ClanPersonData? person, ClanConnections connections)
{
    private readonly List<(string MemberUid, object Message)> _messages = [];
    private readonly List<(string Channel, byte[] Frame, IReadOnlySet<string> Members)> _posts = [];

    public PlayerAccount Player { get; } = player;

    public Sql Sql => Player.Sql;

    /// <summary>By which others know the player.</summary>
    public string MemberUid { get; } = Account.PublicUidOf(player.Uid);

    public ClanPersonData Person => person ?? throw new InvalidOperationException("nobody is connected");

    public ClanConnections Connections { get; } = connections;

    /// <summary>To whom something is to be told once the work is committed, and what.</summary>
    public IReadOnlyList<(string MemberUid, object Message)> Messages => _messages;

    /// <summary>What those who listen to a clan's channel in the chat hear then.</summary>
    public IReadOnlyList<(string Channel, byte[] Frame, IReadOnlySet<string> Members)> Posts => _posts;

    /// <summary>None for a player without a clan.</summary>
    public ClanMember? Self => ClanMember.Find(Sql, Player.Uid);

    public Clan? FindClan(string? id) => Clan.Find(this, id ?? string.Empty);

    /// <exception cref="ClanRefusal">The player has no clan.</exception>
    public (Clan Clan, ClanMember Self) RequireMember() => Self is { } self ? (FindClan(self.ClanId)!, self) : throw new ClanRefusal("no clan");

    /// <exception cref="ClanRefusal">The player leads no clan.</exception>
    public (Clan Clan, ClanMember Self) RequireLeader() =>
        RequireMember() is (_, { IsLeader: true }) found ? found : throw new ClanRefusal("not the leader");

    public void Push(string memberUid, object message) => _messages.Add((memberUid, message));

    /// <summary>Tells a clan something in its channel for raids.</summary>
    /// <param name="text">A term.</param>
    /// <param name="metadata">With what the term's translation takes.</param>
    public void Post(string clanId, string text, string metadata)
    {
        var channel = ChatConstants.AssaultChannelIdPrefix + clanId;
        var message = new ChatMessage
        {
            ChannelType = ChatChannelType.Public, ChannelId = channel, ChannelName = channel,
            SenderId = ChatConstants.AssaultSenderId, SenderName = "", Timestamp = (long)Player.Now,
            Text = text, Metadata = metadata, ServerMessage = true,
        };
        new ChatHistory(Sql, channel).Add(message);
        _posts.Add((channel, ChatSocket.Encode(new PostMessage { Message = message }), ClanMember.List(Sql, clanId).Select(static member => member.Uid).ToHashSet()));
    }
}
