/*
 * Turns each message from one logged-in player into database work and an answer. Handlers read and
 * write in the first delegate they give to the database, and send from the second, which gets the
 * first one's result. A public channel goes by its id and is checked with IsOpen; a private one
 * has the partner's id for the client, but a key made of both players' ids in the history.
 * Refusals are ordinary answers with a code, while a kind of message that clients don't send
 * throws.
 */
using Murvel.Server.Core;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Server.Company;

/// <summary>
/// Answers what one player asks of the chat. What others hear leaves when it is stored, and in that order, so nobody misses a message
/// or hears one twice.
/// </summary>
public sealed class ChatRequests(
    ChatPlayer player, Database database, ProfileStore profiles, ChatRooms rooms, ChatPosts posts, TimeProvider time)
{
    private string Uid => player.Uid;

    /// <summary>Begins the session.</summary>
    public Task GreetAsync() => database.RunAsync(sql => new ChatContacts(sql, Uid).ReadPage(0), page =>
    {
        // The client is told the same constants by which posts are checked and pages are cut, so
        // the two can't drift apart.
        var greeting = new ConnectionResponse
        {
            Code = ChatResponseCode.Ok,
            SenderNameMaxLength = ChatPosts.LongestName,
            TextMessageMaxLength = ChatPosts.LongestText,
            HistoryPageSize = ChatHistory.PageSize,
            ChannelsPageSize = ChatContacts.PageSize,
            HasPrivateHistory = true,
        };
        greeting.TrackedChannels.AddRange(page.Channels);
        player.Socket.Send(greeting);
    });

    /// <summary>
    /// The patterns also look at content: a post without a message, or a request to join a channel
    /// that is neither public nor private, falls through to the last arm and throws.
    /// </summary>
    public Task AnswerAsync(BaseMessage message) => message switch
    {
        PostMessage { Message: { } post } => PostAsync(message, post),
        JoinChannelRequest { ChannelType: ChatChannelType.Public } join => JoinAsync(join),
        JoinChannelRequest { ChannelType: ChatChannelType.Private } join => TrackAsync(join),
        LeaveChannelRequest leave => LeaveAsync(leave),
        GetHistoryRequest history => GetHistoryAsync(history),
        MarkAsReadRequest read => MarkAsReadAsync(read),
        GetChannelsRequest channels => GetChannelsAsync(channels),
        _ => throw new InvalidDataException("Clients don't send this."),
    };

    /// <summary>The clan whose channel it is; none for that of a language.</summary>
    private static string? ClanOf(string channel) =>
        IsLanguage(channel) ? null
        : channel.StartsWith(ChatConstants.AssaultChannelIdPrefix, StringComparison.Ordinal) ? channel[ChatConstants.AssaultChannelIdPrefix.Length..]
        : channel;

    /// <summary>
    /// IsOpen cuts the prefix off without looking again, and relies on ClanOf giving null only when
    /// this is true.
    /// </summary>
    private static bool IsLanguage(string channel) => channel.StartsWith(ChatConstants.LanguageChannelIdPrefix, StringComparison.Ordinal);

    /// <summary>Languages have two letters; a clan's channels are its members'.</summary>
    private bool IsOpen(Sql sql, string channel) => ClanOf(channel) is { } clan
        ? ClanMember.Find(sql, Uid)?.ClanId == clan
        : channel[ChatConstants.LanguageChannelIdPrefix.Length..] is [>= 'a' and <= 'z', >= 'a' and <= 'z'];

    private Task JoinAsync(JoinChannelRequest request)
    {
        var info = new ChannelInfo { ChannelType = ChatChannelType.Public, ChannelId = request.ChannelId ?? "", ChannelName = request.ChannelId };
        // Null stands for a channel that isn't open to the player, which keeps it apart from any
        // index.
        return database.RunAsync(sql => IsOpen(sql, info.ChannelId) ? new ChatHistory(sql, info.ChannelId).LastIndex : (uint?)null, last =>
        {
            info.LastMessageIndex = last ?? 0;
            // A closed channel never reaches TryJoin. When joining succeeds, TryJoin has already
            // called AnswerJoined, so only a failure is answered here.
            if (last is null || !rooms.TryJoin(player, info.ChannelId, AnswerJoined))
                Answer(request, new JoinChannelResponse { Code = ChatResponseCode.FailedToJoinPublicChannel, ChannelInfo = info });
        });

        // Runs inside TryJoin, under the lock of the rooms, so the answer is sent before any later
        // change in the channel. The ids are read from the live audience as they are listed, and
        // so have to be copied here, before the lock is released.
        void AnswerJoined(int listeners, IEnumerable<string> seen)
        {
            info.ConcurrentUsers = listeners;
            var answer = new JoinChannelResponse { Code = ChatResponseCode.Ok, ChannelInfo = info };
            answer.ChannelClients.AddRange(seen);
            Answer(request, answer);
        }
    }

    /// <summary>Begins a talk, or finds it again.</summary>
    private Task TrackAsync(JoinChannelRequest request)
    {
        var partner = request.ChannelId ?? "";
        return database.RunAsync(
            sql =>
            {
                // Refuses a talk with oneself or with an account that doesn't exist; the null
                // becomes the failure code below.
                if (!CanTalkTo(sql, partner))
                    return null;

                var contacts = new ChatContacts(sql, Uid);
                // Touch makes the row if there is none, so Find has something to return. It also
                // moves the talk to the top of the list, as its time is now.
                contacts.Touch(partner, Fit(request.ChannelName), time.GetUtcNow().ToUnixTimeSeconds());
                return contacts.Find(partner);
            },
            contact => Answer(request, new JoinChannelResponse
            {
                Code = contact is null ? ChatResponseCode.FailedToPostToPrivateChannel : ChatResponseCode.Ok,
                ChannelInfo = contact ?? new ChannelInfo { ChannelType = ChatChannelType.Private, ChannelId = partner },
            }));
    }

    private Task LeaveAsync(LeaveChannelRequest request)
    {
        var id = request.ChannelId ?? "";
        return database.RunAsync(
            sql =>
            {
                // Forgets the talk in this player's list only; what was said stays and is found
                // again when the talk is.
                if (request.ChannelType == ChatChannelType.Private)
                    new ChatContacts(sql, Uid).Forget(id);
                return id;
            },
            _ =>
            {
                // Does nothing for a channel to which the player doesn't listen, so leaving twice
                // is answered with Ok as well.
                rooms.Leave(player, id);
                Answer(request, new LeaveChannelResponse
                {
                    Code = ChatResponseCode.Ok, ChannelInfo = new ChannelInfo { ChannelType = request.ChannelType, ChannelId = id },
                });
            });
    }

    private Task GetHistoryAsync(GetHistoryRequest request)
    {
        var (type, id) = (request.ChannelType, request.ChannelId ?? "");
        return database.RunAsync(
            sql =>
            {
                // The reader gets an empty page with Ok, not an error. Private talks need no such
                // check, since their key is built from the player's own id.
                if (type == ChatChannelType.System || (type == ChatChannelType.Public && !IsOpen(sql, id)))
                    return ([], false);

                var history = new ChatHistory(sql, type == ChatChannelType.Private ? ChatHistory.KeyOf(Uid, id) : id);
                // The history's rows are read without channel type or id, so they are filled in
                // from the request: for a private talk the partner's id, not the key. ReadPage
                // does this before it measures the messages, so these fields count towards the
                // page's size.
                return history.ReadPage(request.ToMessageIndexInclusive, message => (message.ChannelType, message.ChannelId) = (type, id));
            },
            page =>
            {
                var answer = new GetHistoryResponse { Code = ChatResponseCode.Ok, HasMore = page.HasMore };
                answer.Messages.AddRange(page.Messages);
                Answer(request, answer);
            });
    }

    private Task MarkAsReadAsync(MarkAsReadRequest request) => database.RunAsync(
        sql =>
        {
            // Only private talks have a stored read mark; for other channels nothing changes, and
            // the answer is still Ok.
            if (request.ChannelType == ChatChannelType.Private)
                new ChatContacts(sql, Uid).MarkAsRead(request.ChannelId ?? "");
            return true;
        },
        _ => Answer(request, new MarkAsReadResponse { Code = ChatResponseCode.Ok }));

    /// <summary>
    /// The index counts talks, latest first, and not pages: 20 begins the second page.
    /// </summary>
    private Task GetChannelsAsync(GetChannelsRequest request) =>
        database.RunAsync(sql => new ChatContacts(sql, Uid).ReadPage(request.FromChannelIndex), page =>
        {
            var answer = new GetChannelsResponse { Code = ChatResponseCode.Ok, HasMore = page.HasMore };
            answer.Channels.AddRange(page.Channels);
            Answer(request, answer);
        });

    private Task PostAsync(BaseMessage request, ChatMessage post)
    {
        // The order matters: MayPost uses up a permit, so it comes after the checks that cost
        // nothing. A post refused for its content or type doesn't bring its sender nearer to being
        // muted.
        if (!ChatPosts.IsSensible(post))
            return Refuse(ChatResponseCode.InvalidChatMessage);
        if (post.ChannelType == ChatChannelType.System)
            return Refuse(ChatResponseCode.FailedToPostSystemMessage);
        if (!posts.MayPost(player, out var muteEndTs))
            return Refuse(ChatResponseCode.Muted, muteEndTs);

        // Who says it, and when, is not the client's to tell.
        (post.SenderId, post.ServerMessage, post.Timestamp) = (Uid, false, time.GetUtcNow().ToUnixTimeSeconds());
        (post.SenderName, post.ChannelId) = (post.SenderName ?? "", post.ChannelId ?? "");
        // From here on the sender's name and the channel's id are not null, on which both methods
        // rely.
        return post.ChannelType == ChatChannelType.Private ? PostToPlayerAsync(request, post) : PostToChannelAsync(request, post);

        Task Refuse(ChatResponseCode code, long until = 0)
        {
            Answer(request, new PostMessageResponse { Code = code, MuteEndTs = until });
            return Task.CompletedTask;
        }
    }

    private Task PostToChannelAsync(BaseMessage request, ChatMessage post)
    {
        var channel = post.ChannelId!;
        return database.RunAsync(
            sql =>
            {
                // Checked for each post and not just on joining, as the player may have left the
                // clan since.
                if (!IsOpen(sql, channel))
                    return (IsPosted: false, Members: null);

                var clan = ClanOf(channel);
                post.ChannelName = channel;
                // The clan member's id comes from the database, so what the client claims about it
                // is dropped. In a language's channel there is none.
                post.Metadata = ChatPosts.CleanMetadata(post.Metadata, clan is null ? null : ClanMember.Find(sql, Uid)?.MemberUid);
                // Sets the post's index, which the frame for the listeners has to carry.
                new ChatHistory(sql, channel).Add(post);
                // Null lets everybody hear it, as in a language's channel. For a clan, SendTo uses
                // the set to put out listeners who are no longer members.
                return (IsPosted: true, Members: clan is null ? null : ClanMember.List(sql, clan).Select(static member => member.Uid).ToHashSet());
            },
            done =>
            {
                if (done.IsPosted)
                    rooms.SendTo(channel, ChatSocket.Encode(new PostMessage { Message = post }), done.Members);
                Answer(request, new PostMessageResponse
                {
                    Code = done.IsPosted ? ChatResponseCode.Ok : ChatResponseCode.FailedToPostToPublicChannel,
                });
            });
    }

    /// <summary>For each of the two, the channel is the other one. Talks have no end, so they leave the rest of the disk to the players' saves.</summary>
    private Task PostToPlayerAsync(BaseMessage request, ChatMessage post)
    {
        var partner = post.ChannelId!;
        var partnerName = Fit(post.ChannelName);
        return database.RunAsync(
            sql =>
            {
                // HasRoom is asked for private posts alone; without room nothing is stored or
                // sent, and the sender gets the failure code.
                if (!CanTalkTo(sql, partner) || !profiles.HasRoom)
                    return false;

                post.Metadata = ChatPosts.CleanMetadata(post.Metadata, clanMemberId: null);
                new ChatHistory(sql, ChatHistory.KeyOf(Uid, partner)).Add(post);
                var contacts = new ChatContacts(sql, Uid);
                contacts.Touch(partner, partnerName, post.Timestamp);
                // Needs both the stored post and the touched row: it sets the mark to the newest
                // index, so the sender's own words don't count as unread.
                contacts.MarkAsRead(partner);
                // The partner's row names the sender as the other side. Its read mark stays where
                // it was, so the post counts as unread there.
                new ChatContacts(sql, partner).Touch(Uid, post.SenderName!, post.Timestamp);
                return true;
            },
            isPosted =>
            {
                // One object serves both readers, with its channel changed in between. When A
                // writes to B, B gets it under channel A, and A gets it back under channel B.
                if (isPosted)
                {
                    (post.ChannelId, post.ChannelName) = (Uid, post.SenderName);
                    rooms.SendToPlayer(partner, ChatSocket.Encode(new PostMessage { Message = post }));
                    (post.ChannelId, post.ChannelName) = (partner, partnerName);
                    player.Socket.Send(new PostMessage { Message = post });
                }

                Answer(request, new PostMessageResponse
                {
                    Code = isPosted ? ChatResponseCode.Ok : ChatResponseCode.FailedToPostToPrivateChannel,
                });
            });
    }

    /// <summary>
    /// A name of 64 characters is kept, and one of 65 becomes empty, not shortened; Touch then
    /// leaves the known name as it is.
    /// </summary>
    private static string Fit(string? name) => name is { Length: <= ChatPosts.LongestName } ? name : "";

    private bool CanTalkTo(Sql sql, string partner) => partner != Uid && sql.Value<long>($"SELECT count(*) FROM accounts WHERE uid = {partner}") > 0;

    /// <summary>
    /// Every answer to a request goes through here, so that it carries the request's id, by which
    /// the client can match the two.
    /// </summary>
    private void Answer(BaseMessage request, BaseResponseNetMessage answer)
    {
        answer.ResponseTo = request.Id;
        player.Socket.Send(answer);
    }
}
