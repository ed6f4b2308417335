/*
 * Checks how RequestManager turns replies into callbacks, errors, timeouts and log lines, without
 * a real server. Road.Troubles supplies the reply to a request, and Road.Sent shows what has left.
 * A request starts on a later frame, so a test first queues it and then drives the game with
 * Until, Frame or Play until the outcome is there. The game and its temporary folder belong to one
 * test and go in Dispose.
 */
using System.Net;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

public sealed class RequestManagerTests : IDisposable
{
    private const string Url = "http://127.0.0.1/main/";

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    private readonly TestGame _game;

    public RequestManagerTests() => _game = new TestGame(new Uri("http://127.0.0.1/"), _folder);

    private RequestManager Requests => _game.RequestManager;

    /// <summary>
    /// The game ends first, so that its folder isn't deleted while it still runs.
    /// </summary>
    public void Dispose()
    {
        _game.Kill();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Only plain digits count: a leading space or a minus sign fails, as does a number too big for
    /// a long. Failure gives -1 together with a text that quotes the body.
    /// </summary>
    [Theory]
    [InlineData("42", 42, "")]
    [InlineData("0", 0, "")]
    [InlineData(" 17", -1, "Response is not a number:  17")]
    [InlineData("-5", -1, "Response is not a number: -5")]
    [InlineData("99999999999999999999", -1, "Response is not a number: 99999999999999999999")]
    [InlineData("", -1, "Response is empty")]
    [InlineData("<html>a page that is longer than any number</html>!", -1,
        "Response too long: <html>a page that is longer than any number</html>!")]
    public void ReadsNumbers(string body, long expected, string expectedError)
    {
        _game.Road.Troubles = _ => Trouble.Reply(body);
        long? number = null;
        string? error = null;
        Requests.SendNumericGetRequest(new Uri(Url), value => number = value, text => error = text);
        // The error callback comes on success too, with an empty text, so it serves as the signal
        // that the request is over. For the body 42 the pair is 42 and an empty error.
        _game.Until(() => error is not null);
        Assert.Equal((expected, expectedError), (number, error));
    }

    /// <summary>
    /// Each row expects exactly one callback. With status 502 the HTTP error replaces the one in
    /// the body, so the session goes on although the body says it expired. An empty body is a
    /// failure, but the JSON value null is a success without an error.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"ok"}""", HttpStatusCode.OK, new[] { "True/" })]
    [InlineData("""{"error":"session expire"}""", HttpStatusCode.BadGateway, new[] { "False/HTTP 502 Bad Gateway" })]
    [InlineData("", HttpStatusCode.OK, new[] { "False/response is empty" })]
    [InlineData("null", HttpStatusCode.OK, new[] { "True/" })]
    [InlineData("""{"result":"ok","error":null}""", HttpStatusCode.OK, new[] { "True/" })]
    public void TellsJsonCallersOfSuccessOnceAndOfABrokenExchangeTwice(string body, HttpStatusCode status, string[] expected)
    {
        _game.Road.Troubles = _ => Trouble.Reply(body, status);
        Assert.Equal(expected, Post().Select(reply => $"{reply.Success}/{reply.Reply.Text("error")}"));
        Assert.False(_game.IsSessionExpired);
    }

    [Fact]
    public void ThreeRepliesEndTheSessionWithoutACallback()
    {
        foreach (var error in new[] { "session expire", "user banned", "user removed" })
        {
            _game.Road.Troubles = _ => Trouble.Reply($$"""{"error":"{{error}}","reason":{"header":"h"} }""");
            // Post returns an empty list because these errors end the session instead of reaching
            // the caller.
            Assert.Empty(Post());
        }

        Assert.True(_game.IsSessionExpired);
        // On a collection, Contains looks for a whole entry equal to this word, not for a part of
        // a line.
        Assert.Contains("removed", _game.Log);
    }

    /// <summary>A save that was under way when the progress was reloaded.</summary>
    [Fact]
    public void AReplyToAnEarlierSessionDoesNotEndTheNewOne()
    {
        _game.Road.Troubles = _ => Trouble.Reply("""{"error":"session expire"}""");
        var errors = new List<string>();
        _game.UserUrls.SessionToken = "old";
        Requests.RequestPostToJsonServer(Url, CommandType.save, null, (_, reply) => errors.Add(reply.Text("error")), log: false);
        // The token changes while the request is still waiting for its reply. The error then
        // concerns the old session, so it goes to the callback and leaves the new session alone.
        _game.UserUrls.SessionToken = "new";
        _game.Until(() => errors.Count > 0);
        Assert.Equal(["session expire"], errors);
        Assert.False(_game.IsSessionExpired);
    }

    /// <summary>
    /// In turn a scheme that isn't HTTP, a relative address and one that doesn't parse. They must
    /// fail through the callbacks rather than throw at the caller.
    /// </summary>
    [Theory]
    [InlineData("ftp://127.0.0.1/")]
    [InlineData("main/")]
    [InlineData("http://[")]
    public void AnAddressThatCannotBeAskedIsAFailureAFrameLater(string url)
    {
        string? text = null, error = null;
        Requests.SendGetWWWTextRequest(url, reply => text = reply, reason => error = reason);
        _game.Frame();
        Assert.Null(error);
        _game.Until(() => error is not null);
        // The text callback is called as well on failure, with an empty text.
        Assert.Empty(text!);
        Assert.NotEmpty(error!);
    }

    /// <summary>A silent server is given up after exactly the time of each stage, in seconds.</summary>
    [Fact]
    public void WaitsLongerAfterEachFailure()
    {
        _game.Road.Troubles = _ => new Trouble(TroubleKind.Silent);
        // The seconds expected round by round; after the longest stage, 300, the sequence starts
        // again at 5.
        foreach (var seconds in new[] { 5, 5, 30, 60, 60, 60, 300, 5 })
        {
            var errors = new List<string>();
            Requests.SendGetWWWTextRequest(Url, _ => { }, errors.Add);
            var sent = _game.Road.Sent.Count;
            // The clock may only be moved once the request has left, or the time would pass before
            // its wait begins.
            _game.Until(() => _game.Road.Sent.Count > sent);

            // Brackets the limit: for the stage of 30 seconds there is no error at 29.9, and there
            // is one at 30.1.
            _game.Time.Advance(TimeSpan.FromSeconds(seconds - 0.1));
            _game.Play(5);
            Assert.Empty(errors);

            _game.Time.Advance(TimeSpan.FromSeconds(0.2));
            _game.Until(() => errors.Count > 0);
            Requests.Timeout.SetNextTimeoutStage();
        }
    }

    [Fact]
    public void StartsARequestOnTheNextFrameAndCountsIt()
    {
        _game.Road.Troubles = _ => Trouble.Reply("{}");
        var sent = new List<(bool, RawNode)>();
        for (var i = 0; i < 2; i++)
            Requests.RequestPostToJsonServer(Url, CommandType.get_meta, null, (success, reply) => sent.Add((success, reply)), log: false);
        // Nothing may leave within the call itself.
        Assert.Empty(_game.Road.Sent);

        _game.Until(() => sent.Count == 2);
        Requests.FlushRequestStatistics();
        // Two requests with the same address and command share one line with the count 2.
        Assert.Contains(_game.Log, line => line.Contains($"RequestManager: statistics\r\n{Url}get_meta 2"));
    }

    /// <summary>
    /// The second reply breaks off inside the token, yet the rest of it is masked and a closing
    /// quote added. Its expected text ends in a space because a raw literal can't end in a quote
    /// directly before its delimiter; TrimEnd removes it.
    /// </summary>
    [Theory]
    [InlineData("""{"uid":"secret","auth" : "secret","n":1}""", """{"uid":"...","auth":"...","n":1}""")]
    [InlineData("""{"result":"ok","token":"secr""", """{"result":"ok","token":"..." """)]
    public void LogsRepliesWithoutTheirSecrets(string reply, string logged) =>
        Assert.Equal(logged.TrimEnd(), MaskedLog.DescribeReply(reply));

    private List<(bool Success, RawNode Reply)> Post()
    {
        var replies = new List<(bool, RawNode)>();
        var sent = _game.Road.Sent.Count;
        Requests.RequestPostToJsonServer(Url, CommandType.get_meta, null, (success, reply) => replies.Add((success, reply)), log: true);
        // Waits for the sending and not for a callback, since some replies cause none. Playing on
        // afterwards leaves time for a surplus callback to show.
        _game.Until(() => _game.Road.Sent.Count > sent);
        _game.Play(20);
        return replies;
    }
}
