/*
 * Drives a ServerTimeRequester with three addresses through the frames of a TestGame whose network
 * is scripted. The constructor collects the clock's two events in lists, and each test sets
 * Road.Troubles, runs frames until a count is reached and then looks at the lists.
 */
using Murvel.Client.Core;
using Murvel.Platform.Pools;

namespace Murvel.Client.Tests.Core;

public sealed class ServerTimeRequesterTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    private readonly TestGame _game;
    private readonly ServerTimeRequester _clock;
    private readonly List<double> _times = [];
    private readonly List<bool> _changes = [];

    public ServerTimeRequesterTests()
    {
        _game = new TestGame(new Uri("http://127.0.0.1/"), _folder);
        _clock = new ServerTimeRequester(_game.RequestManager, _game, ["http://127.0.0.1/a", "http://127.0.0.1/b", "http://127.0.0.1/c"]);
        _clock.OnUpdateServerTs += _times.Add;
        _clock.HasConnectionChange += _changes.Add;
        // The request manager gets the clock only after both events have their listeners, so no
        // early report is missed.
        _game.RequestManager.ServerTimeRequester = _clock;
    }

    public void Dispose()
    {
        _game.Kill();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void TriesAllServersBeforeItMissesTheNetwork()
    {
        _game.Road.Troubles = _ => new Trouble(TroubleKind.Away);
        // Six failures are two rounds of the three addresses, and still no change is reported.
        _game.Until(() => _clock.CountFail == 6);
        Assert.Empty(_changes);
        _game.Until(() => _clock.CountFail == 8);
        // The loss is reported once, though failures go on being counted.
        Assert.Equal([false], _changes);
        Assert.Equal(["a", "b", "c", "a", "b", "c", "a"], _game.Road.Sent.Take(7));

        _game.Road.Troubles = _ => Trouble.Reply("1700000000");
        _game.Until(() => _clock.HasNetwork);
        Assert.Equal([false, true], _changes);
        Assert.Equal(0, _clock.CountFail);
    }

    [Theory]
    [InlineData("1700000000", 1, true)]
    [InlineData("0", 0, true)]
    [InlineData("2147483647", 0, true)]
    [InlineData("soon", 0, false)]
    public void TakesOnlyPlausibleTimes(string reply, int times, bool success)
    {
        // Only the first request gets the reply; later ones stay unanswered, so they can't alter
        // the counts.
        _game.Road.Troubles = _ => _game.Road.Sent.Count == 1 ? Trouble.Reply(reply) : new Trouble(TroubleKind.Silent);
        _game.Until(() => _game.Road.Sent.Count == 2); // The second is sent only after the first was answered.
        Assert.Equal(times, _times.Count);
        // "0" and "2147483647" count as answers although no time is passed on; "soon" counts as a
        // failure.
        Assert.Equal(success, _clock.CountFail == 0);
    }
}
