/*
 * Keeps one player's list of private talks, with the partner's last known name, the time of the
 * latest activity and the index up to which the player has read. Each row is one side's view: the
 * partner has a row of their own, while the messages stand once in ChatHistory under a key that
 * both share. Unread counts aren't stored but worked out from that history.
 */
using Microsoft.Data.Sqlite;
using Murvel.Server.Core;
using Murvel.Shared.Network.Chat;

namespace Murvel.Server.Company;

/// <summary>With whom one player talks in private, inside a transaction.</summary>
public sealed class ChatContacts(Sql sql, string uid)
{
    public const int PageSize = 20;

    /// <summary>The latest talks come first.</summary>
    public (List<ChannelInfo> Channels, bool HasMore) ReadPage(int from)
    {
        // Asks for one row more than a page holds: 21 rows mean 20 talks and HasMore. The
        // partner's id settles the order of talks with equal times, and a negative start counts as
        // 0.
        var contacts = sql.Query(
            $"SELECT partner, name, ts, read FROM chat_contacts WHERE uid = {uid} ORDER BY ts DESC, partner LIMIT {PageSize + 1} OFFSET {Math.Max(from, 0)}",
            Read);
        return (contacts.Take(PageSize).Select(Describe).ToList(), contacts.Count > PageSize);
    }

    public ChannelInfo? Find(string partner) => sql
        .Query($"SELECT partner, name, ts, read FROM chat_contacts WHERE uid = {uid} AND partner = {partner}", Read)
        .Select(Describe)
        .SingleOrDefault();

    /// <param name="name">The partner's; an empty one leaves the name that is known.</param>
    public void Touch(string partner, string name, long ts) => sql.Execute($"""
        INSERT INTO chat_contacts (uid, partner, name, ts) VALUES ({uid}, {partner}, {name}, {ts})
        ON CONFLICT DO UPDATE SET ts = excluded.ts, name = CASE excluded.name WHEN '' THEN name ELSE excluded.name END
        """);

    /// <summary>
    /// Removes this player's row alone; the messages and the partner's row stay.
    /// </summary>
    public void Forget(string partner) => sql.Execute($"DELETE FROM chat_contacts WHERE uid = {uid} AND partner = {partner}");

    /// <summary>
    /// Changes nothing unless the talk has a row already, so a new talk needs Touch first.
    /// </summary>
    public void MarkAsRead(string partner) =>
        sql.Execute($"UPDATE chat_contacts SET read = {HistoryWith(partner).LastIndex} WHERE uid = {uid} AND partner = {partner}");

    private static (string Partner, string Name, long Ts, uint Read) Read(SqliteDataReader row) =>
        (row.GetString(0), row.GetString(1), row.GetInt64(2), (uint)row.GetInt64(3));

    private ChatHistory HistoryWith(string partner) => new(sql, ChatHistory.KeyOf(uid, partner));

    private ChannelInfo Describe((string Partner, string Name, long Ts, uint Read) contact)
    {
        // The smaller of the two is subtracted because the indexes are unsigned: read 3 of 5 gives
        // 2 unread, and read 7 of 5 gives 0 instead of wrapping round.
        var last = HistoryWith(contact.Partner).LastIndex;
        return new ChannelInfo
        {
            ChannelType = ChatChannelType.Private,
            ChannelId = contact.Partner,
            ChannelName = contact.Name,
            UnreadCount = (int)(last - Math.Min(contact.Read, last)),
            LastMessageIndex = last,
            LastMessageTimestamp = contact.Ts,
        };
    }
}
