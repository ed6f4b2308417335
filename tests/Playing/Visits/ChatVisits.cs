/*
 * Fills the chat with one public and one private channel and opens its window. Talk hands
 * ready-made channels straight to the chat manager's handlers, as if they had just been joined,
 * and opens the dialog last so that both are there. Fill builds each channel from plain tuples.
 */
using System.Text.Json;
using Murvel.Client.Company;
using Murvel.Shared.Network.Chat;

namespace Murvel.Playing.Visits;

/// <summary>The chat, with each kind of message.</summary>
internal static class ChatVisits
{
    /// <summary>
    /// Serves both as a sender's id and as the id of the private channel with her.
    /// </summary>
    private const string Wren = "wren";

    [Visit("chat")]
    private static void Talk(PlaySession play)
    {
        var places = play.World.References.LadderViews.Values.First();
        // Up to two achievements; fewer are accepted, whereas the ladder above must exist, as
        // First throws on an empty collection.
        var shared = play.World.References.Achievements.Keys.Take(2).Select(static id => new AchievementChatData { AchievementId = id }).ToList();
        play.Battle.ChatManager.OnPublicChannelJoinHandler(Fill(play, ChatChannelType.Public, "lang:en",
        [
            (Wren, "Wren", "Has anybody seen a dry Tuesday? I had one here, between the two wet ones, and now the whole week leaks into the next.", null),
            (play.Game.PlayerUid, "Marlin", "Try under the barge.", null),
            ("tansy", "Tansy <b>the Third</b>", "<size=300%>It isn't there.", new ChatMessageMetadata
            {
                AchievementData = shared, DivisionData = new ClanDivisionChatData { LadderId = places.Id, Division = 1 },
            }),
            (ChatConstants.AasSenderId, "", "The server rests at noon.", null),
            (ChatConstants.AdminId, "", "Please don't feed the barometer.", null),
        ]));
        play.Battle.ChatManager.OnPrivateChannelAddHandler(Fill(play, ChatChannelType.Private, Wren, [(Wren, "Wren", "Psst.", null)]));
        play.Open(new ChatDialogContext());
    }

    private static ChatClientChannel Fill(
        PlaySession play, ChatChannelType type, string id, (string SenderId, string Name, string Text, ChatMessageMetadata? Metadata)[] messages)
    {
        var channel = new ChatClientChannel(new ChatLogger(play.Stage.Log), type, id);
        // The channel takes the name of the first sender, so there must be at least one message.
        channel.UpdateChannelName(messages[0].Name);
        foreach (var (i, (senderId, name, text, metadata)) in messages.Index())
        {
            // Indexes count from 1 in the order of the array. Metadata travels as JSON, and a
            // message without any keeps null.
            channel.AddMessage(new ChatMessage
            {
                Index = (uint)i + 1, ChannelType = type, ChannelId = id, SenderId = senderId, SenderName = name, Text = text,
                Metadata = metadata is null ? null : JsonSerializer.Serialize(metadata), Timestamp = (long)play.Game.TsNow.Now,
            });
        }

        return channel;
    }
}
