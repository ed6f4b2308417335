/*
 * Checks that the event log limits what one address may add in a day without closing it to other
 * addresses, with a fake clock and a temporary folder that Dispose removes.
 */
using System.Net;
using Microsoft.Extensions.Time.Testing;
using Murvel.Server.Support;

namespace Murvel.Server.Tests.Support;

public sealed class EventLogTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void OneCallerCannotFillTheDay()
    {
        var time = new FakeTimeProvider(DateTimeOffset.UnixEpoch.AddYears(57));
        var log = new EventLog(new GameServerOptions { DataFolder = _folder, IsAlone = true, Time = time });
        var (eve, ann) = (IPAddress.Parse("10.0.0.1"), IPAddress.Parse("10.0.0.2"));
        Dictionary<string, string>[] events = [new() { ["event"] = new string('x', 300_000) }];

        // Three batches of 300,000 characters fit, and each further one is refused, so 97 of the
        // 100 attempts return false.
        Assert.Equal(3, Enumerable.Range(0, 100).Count(_ => log.TryAppend(events, eve)));
        Assert.True(log.TryAppend(events, ann));
        // A full day on the fake clock is enough for the refused address to be accepted again.
        time.Advance(TimeSpan.FromDays(1));
        Assert.True(log.TryAppend(events, eve));
    }
}
