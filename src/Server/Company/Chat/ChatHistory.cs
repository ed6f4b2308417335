using Microsoft.Data.Sqlite;
using Murvel.Server.Core;
using Murvel.Shared.Network.Chat;

namespace Murvel.Server.Company;

/// <summary>What was said in one channel, inside a transaction.</summary>
/// <param name="key">By which the database knows the channel: its id, or for a private one both players' ids.</param>
public sealed class ChatHistory(Sql sql, string key)
{
    public const int PageSize = 30;

    /// <summary>Of a channel.</summary>
    private const int MostMessages = 500;

    /// <summary>Of the largest message, what a page of the history may fill.</summary>
    private const int LargestPage = ChatSocket.LargestMessage - 512;

    public static string KeyOf(string uid, string partner) =>
        string.CompareOrdinal(uid, partner) < 0 ? $"private:{uid}:{partner}" : $"private:{partner}:{uid}";

    public uint LastIndex => (uint)sql.Value<long>($"SELECT max(number) FROM chat_messages WHERE channel = {key}");

    /// <summary>Gives the message its index.</summary>
    public void Add(ChatMessage message)
    {
        message.Index = LastIndex + 1;
        sql.Execute($"""
            INSERT INTO chat_messages VALUES
              ({key}, {message.Index}, {message.Timestamp}, {message.SenderId}, {message.SenderName}, {message.Text}, {message.Metadata})
            """);
        sql.Execute($"DELETE FROM chat_messages WHERE channel = {key} AND number <= {(long)message.Index - MostMessages}");
    }

    /// <summary>The newest messages up to an index, as many as fit into one page, and whether there are older ones.</summary>
    /// <param name="describe">Tells the reader in which channel a message is.</param>
    public (List<ChatMessage> Messages, bool HasMore) ReadPage(uint toIndex, Action<ChatMessage> describe)
    {
        var messages = sql.Query($"""
            SELECT number, ts, sender, sender_name, text, metadata FROM chat_messages
            WHERE channel = {key} AND number <= {toIndex} ORDER BY number DESC LIMIT {PageSize + 1}
            """, Read);
        messages.ForEach(describe);
        var (count, bytes) = (0, 0);
        while (count < Math.Min(messages.Count, PageSize) && (bytes += SizeOf(messages[count])) <= LargestPage)
            count++;
        return ([.. messages.Take(count).Reverse()], messages.Count > count);
    }

    private static int SizeOf(ChatMessage message) => ChatSocket.Encode(new PostMessage { Message = message }).Length;

    private static ChatMessage Read(SqliteDataReader row) => new()
    {
        Index = (uint)row.GetInt64(0),
        Timestamp = row.GetInt64(1),
        SenderId = row.GetString(2),
        SenderName = row.GetString(3),
        Text = row.GetString(4),
        Metadata = row.IsDBNull(5) ? null : row.GetString(5),
    };
}
