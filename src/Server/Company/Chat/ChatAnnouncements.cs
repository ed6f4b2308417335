/*
 * Stores one announcement in each language channel and sends it to those who listen there. The
 * channels are the union of those with stored messages and those with listeners, so one where
 * nobody has spoken yet gets it too. Every post is added in the database step, and the second
 * delegate then sends them out through the rooms.
 */
using Murvel.Server.Core;
using Murvel.Shared.Network.Chat;

namespace Murvel.Server.Company;

/// <summary>What whoever runs the server tells everybody.</summary>
public sealed class ChatAnnouncements(Database database, ChatRooms rooms, TimeProvider time)
{
    /// <summary>It stands in the channel of each language in which somebody has ever said something.</summary>
    public Task SayAsync(string text) => database.RunAsync(
        sql => sql
            .Query($"SELECT DISTINCT channel FROM chat_messages WHERE channel LIKE {ChatConstants.LanguageChannelIdPrefix + "%"}", row => row.GetString(0))
            .Union(rooms.ListChannels(ChatConstants.LanguageChannelIdPrefix))
            .Select(channel => Add(sql, channel, text)).ToList(),
        posts => posts.ForEach(post => rooms.SendTo(post.ChannelId!, ChatSocket.Encode(new PostMessage { Message = post }), members: null)));

    private ChatMessage Add(Sql sql, string channel, string text)
    {
        var message = new ChatMessage
        {
            ChannelType = ChatChannelType.Public, ChannelId = channel, ChannelName = channel, SenderId = ChatConstants.AdminId,
            SenderName = ChatConstants.AdminName, Timestamp = time.GetUtcNow().ToUnixTimeSeconds(), Text = text, ServerMessage = true,
        };
        // Add gives the message its index, so this has to come before the message is returned and
        // encoded.
        new ChatHistory(sql, channel).Add(message);
        return message;
    }
}
