/*
 * Tests the chat over real connections, with ChatVisitor as the player's side. Each test has its
 * own server, started in InitializeAsync on a port that the system chooses; FindChatAsync reads
 * the address from the client configuration, and must do so again after a restart. Enter opens a
 * session and returns once the chat has accepted it. Visitors make progress only while one of
 * their waiting methods runs, so a test that needs two of them at once passes the second to Until.
 */
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Murvel.Server.Company;
using Murvel.Server.Core;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Server.Tests.Company;

public sealed class ChatTests : IAsyncLifetime
{
    private TestServer _server = null!;
    private string _address = null!;
    /// <summary>
    /// Read by the options when they are applied, so a test sets it before a restart for it to take
    /// effect.
    /// </summary>
    private long _reserve;

    public async ValueTask InitializeAsync()
    {
        _server = await TestServer.StartAsync(options => options with { ChatPort = 0, DiskReserve = _reserve });
        _address = await FindChatAsync();
    }

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public async Task WhatWasSaidIsThereAfterARestartOfTheServer()
    {
        var (ann, bob) = (Enter("ann"), Enter("bob"));
        var (annsRoom, bobsRoom) = (ann.Join("lang:en"), bob.Join("lang:en"));
        Assert.True(ann.Say(annsRoom, "Rain?"));
        Assert.True(bob.Say(bobsRoom, "<b>Not</b> yet."));
        // Each Say moved only its own speaker along, so both are updated here until both lines
        // have reached both listeners.
        ann.Until(() => ann.Heard.Count == 2 && bob.Heard.Count == 2, bob);
        Assert.Equal([(1u, "ann", "Rain?"), (2u, "bob", "<b>Not</b> yet.")], ann.Heard.Select(said => (said.Index, said.SenderId, said.Text)));

        await _server.RestartAsync();
        // The old connection must be seen to end before a new one is opened, and the restarted
        // chat may have another port.
        ann.Until(() => ann.Losses > 0);
        ann.Connect(await FindChatAsync());
        ann.Until(() => ann.Sessions == 2);
        var again = ann.Join("lang:en");
        ann.Client.GetHistory(again);
        ann.Until(() => again.Messages.Count == 2);
        Assert.False(again.HasMoreHistoryPages);
        Assert.True(ann.Say(again, "Now?"));
        // Numbering goes on from the stored messages. Starting again at 1 would give two messages
        // the same index.
        Assert.Equal([1u, 2u, 3u], again.Messages.Select(said => said.Index));
    }

    [Fact]
    public async Task ALineThatIsLostWithTheConnectionDoesNotHoldUpTheNext()
    {
        var ann = Enter("ann");
        var room = ann.Join("lang:en");
        await _server.RestartAsync();
        bool? taken = null;
        Assert.True(ann.Client.SendMessage(room, ann.Name, "Anybody?", null, result => taken = result)); // She hasn't noticed yet.
        ann.Until(() => ann.Losses > 0);
        // A null fails here as well, so this also proves that the callback was called and the line
        // isn't left waiting.
        Assert.False(taken);

        ann.Connect(await FindChatAsync());
        ann.Until(() => ann.Sessions == 2);
        Assert.True(ann.Say(ann.Join("lang:en"), "Now?"));
    }

    [Fact]
    public void APrivateMessageWaitsUntilItIsRead()
    {
        var ann = Enter("ann");
        // Nobody of this name has ever entered, so no channel comes of it. The count of 1 below is
        // bob's alone.
        ann.Client.TrackPrivateChannel("nobody", "Nobody");
        // Bob has to have been in the chat once to be known, but must be away when the message is
        // sent.
        Enter("bob").Client.Release();
        ann.Client.TrackPrivateChannel("bob", "Bob");
        ann.Until(() => ann.Client.PrivateChannels.Count == 1);
        Assert.True(ann.Say(ann.Client.PrivateChannels["bob"], "Psst."));
        // A second session of ann: her own message isn't unread to her.
        Assert.Equal(0, Enter("ann").Client.PrivateChannels["bob"].UnreadCount);

        var bob = Enter("bob");
        var talk = bob.Client.PrivateChannels["ann"];
        Assert.Equal(("ann", 1), (talk.ChannelName, talk.UnreadCount));
        bob.Client.GetHistory(talk);
        bob.Client.MarkAsRead(talk);
        // To bob the channel bears the name of the other side, so the message that ann sent to
        // "bob" has the channel "ann" here.
        bob.Until(() => talk is { UnreadCount: 0, Messages: [{ Text: "Psst.", SenderId: "ann", ChannelId: "ann" }] });
        Assert.Equal(0, Enter("bob").Client.PrivateChannels["ann"].UnreadCount);
    }

    [Fact]
    public async Task TalksLeaveTheRestOfTheDiskToTheSaves()
    {
        var (ann, _) = (Enter("ann"), Enter("bob"));
        ann.Client.TrackPrivateChannel("bob", "Bob");
        ann.Until(() => ann.Client.PrivateChannels.Count == 1);
        // No disk has this much free, so the server finds itself below the reserve from the start.
        _reserve = long.MaxValue;
        await _server.RestartAsync();
        _address = await FindChatAsync();

        ann = Enter("ann");
        // The private message is refused, while a public line still goes through.
        Assert.False(ann.Say(ann.Client.PrivateChannels["bob"], "Psst."));
        Assert.True(ann.Say(ann.Join("lang:en"), "Rain?"));
    }

    [Fact]
    public void NobodySpeaksAsAnother()
    {
        var ann = Enter("ann");
        // Made directly, because Enter would fetch a valid token and wait for a session that never
        // comes.
        var thief = new ChatVisitor("ann", _address, "guess");
        thief.Until(() => thief.Client.State == NetworkClientState.Error);
        foreach (var service in (string[])["admin", "aas", "Assault"])
        {
            var impostor = new ChatVisitor(service, _address, "");
            impostor.Until(() => impostor.Client.State == NetworkClientState.Error);
        }

        // The sender fills in fields that aren't a player's to set. They come back empty, and only
        // the division passes.
        Assert.True(ann.Say(ann.Join("lang:en"), "Hello.", """{"ClanMemberId":"x","FormattedMessageArgs":["y"],"AssaultData":{"AssaultId":"z"},"DivisionData":{"Division":3}}"""));
        var heard = ChatMessageParser.ParseServerChatMessageMetadata(Assert.Single(ann.Heard).Metadata)!;
        Assert.Equal((null, 0, null, 3), (heard.ClanMemberId, heard.FormattedMessageArgs!.Count, heard.AssaultData!.AssaultId, heard.DivisionData!.Division));
    }

    [Fact]
    public void ClanChannelsAreForMembers()
    {
        var eve = Enter("eve");
        foreach (var channel in (string[])["a_clan", "pvp:a_clan", "lang:everybody"])
            eve.Client.JoinPublicChannel(channel);
        // Joined last as a marker: once it is there, the three requests before it have had their
        // turn.
        eve.Join("lang:en");
        Assert.Equal(["lang:en"], eve.Client.PublicChannels.Keys);
        // A channel made by hand gets past the client's own list, so it is the server that
        // refuses.
        Assert.False(eve.Say(new ChatClientChannel(eve, ChatChannelType.Public, "a_clan"), "Let me in."));
    }

    [Fact]
    public void ListenersKnowOfEachOther()
    {
        var (ann, bob) = (Enter("ann"), Enter("bob"));
        var room = ann.Join("lang:en");
        Assert.Equal(["ann"], room.OnlineClients);
        Assert.Equal(["ann", "bob"], bob.Join("lang:en").OnlineClients.Order());
        ann.Until(() => room.OnlineClients.Count == 2, bob);
        bob.Client.Release();
        ann.Until(() => room.OnlineClients.Count == 1);

        // Asks for 26 more channels. The server admits only some of them, and the first room has
        // to keep working.
        for (var letter = 'a'; letter <= 'z'; letter++)
            ann.Client.JoinPublicChannel("lang:a" + letter);
        Assert.True(ann.Say(room, "One at a time."));
        Assert.InRange(ann.Client.PublicChannels.Count, 2, 10);
    }

    [Fact]
    public void WhoeverPostsTooMuchIsMutedForAWhile()
    {
        var eve = Enter("eve");
        var room = eve.Join("lang:en");
        // Say waits for each verdict, so the 30 lines go out one after another.
        var taken = Enumerable.Range(0, 30).Count(i => eve.Say(room, $"Buy {i}!"));
        Assert.InRange(taken, 5, 20);
        // The mute may have just run out by the time it is looked at, hence the -1.
        Assert.InRange(eve.MutedUntil - DateTimeOffset.UtcNow.ToUnixTimeSeconds(), -1, 60);
        Assert.False(eve.Say(room, new string('!', 301)));
    }

    [Fact]
    public void ManyAccountsOfOneCallerAreMutedTogether()
    {
        using var posts = new ChatPosts(TimeProvider.System);
        // Each account posts only once, so no limit of its own can stop it; the network they share
        // does. A caller from another network isn't affected.
        Assert.InRange(Enumerable.Range(0, 5000).Count(i => posts.MayPost(Player($"p{i}", "crowded"), out _)), 1000, 4000);
        Assert.True(posts.MayPost(Player("ann", "quiet"), out _));

        static ChatPlayer Player(string uid, string network) => new(uid, null!, network);
    }

    /// <summary>A length that can't be, one without a message behind it, and nonsense.</summary>
    [Theory]
    [InlineData(new byte[] { 0, 0, 0, 0 })]
    [InlineData(new byte[] { 0xFF, 0xFF, 0xFF, 0xFF })]
    [InlineData(new byte[] { 0, 0, 0, 2, 0xFF, 0xFF })]
    [InlineData(new byte[] { 0, 0, 0, 2, 8, 5 })]
    public async Task AFrameWithoutSenseEndsItsOwnConnectionOnly(byte[] frame)
    {
        var ann = Enter("ann");
        var address = ServerAddress.Parse(_address);
        using var client = new TcpClient();
        await client.ConnectAsync(address.Host, address.Port);
        await client.GetStream().WriteAsync(frame);
        // Reading 0 bytes means that the server has closed the connection.
        Assert.Equal(0, await client.GetStream().ReadAsync(new byte[10]));
        Assert.True(ann.Say(ann.Join("lang:en"), "Still here."));
    }

    private async Task<string> FindChatAsync() =>
        (string)JsonNode.Parse(await _server.GetAsync("static/client_config.json"))!["chat_urls"]![0]!;

    /// <summary>
    /// The same name gives the same account, so entering twice makes a second session of one
    /// player. It blocks so that tests without await can use it.
    /// </summary>
    private ChatVisitor Enter(string name)
    {
        var token = _server.StartSessionAsync($"main/{name}/key of {name}/").GetAwaiter().GetResult();
        var visitor = new ChatVisitor(name, _address, token);
        visitor.Until(() => visitor.Sessions == 1);
        return visitor;
    }
}
