/*
 * Covers the client's side of the chat: the order of a channel's messages and the parsing of
 * mentions. The test class is itself the logger passed to the channels, so errors they report land
 * in a list that the tests can read. Messages reach a channel either live, one at a time, or in
 * pages of history, and their index decides where they belong.
 */
using Murvel.Shared.Network.Chat;

namespace Murvel.Shared.Tests.Network.Chat;

public sealed class ChannelTests : IChatLogger
{
    private readonly List<string> _errors = [];

    [Fact]
    public void MessagesStandInOrderAndOnceWhicheverWayTheyCome()
    {
        var channel = new ChatClientChannel(this, ChatChannelType.Public, "lang:en");
        channel.InitFromInfo(new ChannelInfo { LastMessageIndex = 9 }, hasHistory: true);
        Assert.Equal(9u, channel.NextPageToMessageIndex());
        Assert.True(channel.AddMessage(Say(10)));
        // A live message does not move the place where history goes on: the messages up to 9 are
        // still to be fetched.
        Assert.Equal(9u, channel.NextPageToMessageIndex());
        // The page overlaps the live message 10, which must be kept once, while 8 and 9 go before
        // it and 11 after it.
        channel.AddHistoryPage([Say(8), Say(9), Say(10), Say(11)], hasMorePages: true);
        Assert.False(channel.AddMessage(Say(11))); // It was in the page already.
        Assert.Equal([8u, 9, 10, 11], channel.Messages.Select(said => said.Index));
        // The oldest message held is now 8, so the next page ends at 7.
        Assert.Equal(7u, channel.NextPageToMessageIndex());
        Assert.Empty(_errors);
    }

    [Fact]
    public void EachLostMessageIsToldUnlessThereAreTooMany()
    {
        var channel = new ChatClientChannel(this, ChatChannelType.Private, "bob");
        channel.AddHistoryPage([Say(1), Say(4)], hasMorePages: false);
        // Splitting at the brackets leaves an empty piece after the last one, so the index is the
        // second piece from the end.
        Assert.Equal([2, 3], _errors.ConvertAll(static error => int.Parse(error.Split('[', ']')[^2])));
        Assert.Equal("[BrokenHistory in Private/bob] AddHistoryPage: Lost message with index [2]", _errors[0]);
        _errors.Clear();
        // The gap from 4 to the largest index would give billions of errors; the channel has to
        // stop after 100.
        channel.AddHistoryPage([Say(uint.MaxValue)], hasMorePages: false);
        Assert.Equal(100, _errors.Count);
    }

    [Theory]
    [InlineData("Hi @ann#1234, and @bob#12345!", "Hi |@ann#1234|, and |@bob#1234|5!")]
    [InlineData("@ # @#1234 @ann#123", "@ # @#1234 @ann#123")]
    [InlineData("@x@ann#1234", "@x|@ann#1234")]
    public void MentionsAreCutOut(string text, string pieces) =>
        Assert.Equal(pieces, string.Join('|', ChatMessageParser.BreakMentionedByTokens(text)));

    [Theory]
    [InlineData("@all, rain!", 0)]
    [InlineData("@allan and @all", 11)]
    [InlineData("@all?", -1)]
    public void EverybodyIsCalledByOneWord(string text, int at) => Assert.Equal(at, ChatMessageParser.FindBroadcastTag(text));

    void IChatLogger.LogDebug(string text)
    {
    }

    void IChatLogger.LogInfo(string text)
    {
    }

    void IChatLogger.LogWarning(string text)
    {
    }

    void IChatLogger.LogError(string text) => _errors.Add(text);

    void IChatLogger.LogError(Exception error, string text) => _errors.Add(text);

    private static ChatMessage Say(uint index) => new() { Index = index, Text = $"{index}" };
}
