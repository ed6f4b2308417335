/*
 * Gives the provider a clock three hours ahead of UTC, whatever the machine's own zone, and
 * expects the offset in seconds: 3 * 3600 = 10800.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Tests.Core;

public sealed class PackageLocalizationProviderTests
{
    [Fact]
    public void TellsHowFarThePlayersClockIsAhead() =>
        Assert.Equal(3 * 3600, new PackageLocalizationProvider(new ClockInTheEast()).UtcOffset);

    private sealed class ClockInTheEast : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(3), null, null);
    }
}
