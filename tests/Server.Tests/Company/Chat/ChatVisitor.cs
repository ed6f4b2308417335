/*
 * Wraps a ChatClient for the tests and turns its callbacks into counters and lists that can be
 * waited for. Until is the motor: it updates the client again and again until a condition holds,
 * and Join and Say are built on it. The handlers change plain fields without a lock, so they have
 * to be called from the thread that updates.
 */
using System.Diagnostics;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Server.Tests.Company;

/// <summary>A player in the chat, who notes all that is told.</summary>
public sealed class ChatVisitor : IChatListener, IChatLogger
{
    /// <summary>
    /// Kept so that Connect can be called again with the same session after a restart.
    /// </summary>
    private readonly string _token;

    /// <param name="token">Of the player's session.</param>
    public ChatVisitor(string name, string address, string token)
    {
        (Name, _token) = (name, token);
        // The client gets this object before the constructor is done. That works because the lists
        // are filled in by their initializers, which run first.
        Client = new ChatClient(this, this, maxMessageSize: 16_384, maxMessagesPerTick: 128);
        Connect(address);
    }

    public string Name { get; }

    public ChatClient Client { get; }

    public List<ChatMessage> Heard { get; } = [];

    public List<string> Log { get; } = [];

    /// <summary>
    /// Goes up with each connection, so a test waits for 2 after it has connected again.
    /// </summary>
    public int Sessions { get; private set; }

    public int Losses { get; private set; }

    /// <summary>
    /// In Unix seconds; 0 as long as there was no mute.
    /// </summary>
    public long MutedUntil { get; private set; }

    public void Connect(string address)
    {
        var server = ServerAddress.Parse(address);
        // The name goes into Token, and the session's token into Auth.
        Client.Start(new ConnectionSettings
        {
            Token = Name, Auth = _token, ServerIp = server.Host, Port = server.Port, Version = ChatConstants.TransportVersion,
        });
    }

    /// <summary>
    /// Only for channels that the server will grant: a refused one never appears, and the wait
    /// fails in the end.
    /// </summary>
    public ChatClientChannel Join(string channel)
    {
        Client.JoinPublicChannel(channel);
        Until(() => Client.PublicChannels.ContainsKey(channel));
        return Client.PublicChannels[channel];
    }

    /// <summary>Whether the server takes it.</summary>
    public bool Say(ChatClientChannel channel, string text, string? metadata = null)
    {
        bool? taken = null;
        // True here means only that the client has taken the line for sending. The server's
        // verdict comes later through the callback.
        Assert.True(Client.SendMessage(channel, Name, text, metadata, result => taken = result));
        Until(() => taken is not null);
        return taken!.Value;
    }

    public void Until(Func<bool> condition, params ChatVisitor[] others)
    {
        // The condition is looked at before the first update, so one that already holds costs
        // nothing. The limit is generous, for slow machines; the log in the message shows what the
        // client last did.
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 600, "Not within the time. Log:\n" + string.Join("\n", Log));
            Client.Update();
            foreach (var other in others)
                other.Client.Update();
        }
    }

    public void OnConnectHandler() => Sessions++;

    public void OnDisconnectHandler() => Losses++;

    /// <summary>
    /// The empty handlers are there for the interface. Tests read channels and listeners from
    /// Client instead.
    /// </summary>
    public void OnPublicChannelJoinHandler(ChatClientChannel channel)
    {
    }

    public void OnPublicChannelLeftHandler(ChatClientChannel? channel)
    {
    }

    public void OnPublicChannelClientStatusHandler(ChatClientChannel channel, string clientId, bool online)
    {
    }

    public void OnPrivateChannelAddHandler(ChatClientChannel channel)
    {
    }

    public void OnPrivateChannelsChangeHandler()
    {
    }

    public void OnMessageHandler(ChatClientChannel? channel, ChatMessage message) => Heard.Add(message);

    public void OnHistoryHandler(ChatClientChannel channel)
    {
    }

    public void OnMutedHandler(ChatClientChannel channel, long muteEndTs) => MutedUntil = muteEndTs;

    public void OnDeniedHandler(ChatClientChannel channel, string? metadata)
    {
    }

    public void LogDebug(string text) => Log.Add(text);

    public void LogInfo(string text) => Log.Add(text);

    public void LogWarning(string text) => Log.Add(text);

    public void LogError(string text) => Log.Add(text);

    public void LogError(Exception error, string text)
    {
        // Only a refusal has no handler.
        Assert.EndsWith(nameof(ErrorMessage), error.Message);
        Log.Add(text);
    }
}
