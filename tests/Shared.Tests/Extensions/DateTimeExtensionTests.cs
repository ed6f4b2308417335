/*
 * Checks the conversions between Unix timestamps in seconds and UTC dates, and the text forms of
 * such dates. A timestamp is turned into a date, compared as text and turned back; the formatting
 * tests start from a date with a known number of ticks. Dates are taken by their clock fields,
 * whatever their Kind.
 */
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Tests.Extensions;

public class DateTimeExtensionTests
{
    [Theory]
    [InlineData(0, "1970-01-01 00:00:00.000")]
    [InlineData(1.0005, "1970-01-01 00:00:01.001")]
    [InlineData(-0.0005, "1969-12-31 23:59:59.999")]
    [InlineData(1709622489.12, "2024-03-05 07:08:09.120")]
    public void TimestampsBecomeDatesToTheNearestMillisecond(double seconds, string expected)
    {
        // The -0.0005 row is half a millisecond before the epoch and ends a whole one before it,
        // so halves round away from zero.
        var date = seconds.AsDateTime();
        Assert.Equal((expected, DateTimeKind.Utc), (date.ToStringTechMs(), date.Kind));
        // Rounding loses up to 0.0005 seconds; the rest of the tolerance is for floating point.
        Assert.Equal(seconds, date.ToTimestamp(), 0.00051);
    }

    [Fact]
    public void ImpossibleTimestampsFail()
    {
        Assert.Throws<ArgumentException>(() => double.NaN.AsDateTime());
        // 1e15 seconds are 1e22 ticks, too many for a long. The 9e11 below are 9e18 ticks, which
        // fit a long but lie past DateTime.MaxValue, hence the other exception.
        Assert.Throws<OverflowException>(() => 1e15.AsDateTime());
        Assert.Throws<ArgumentOutOfRangeException>(() => 9e11.AsDateTime());
    }

    [Theory]
    [InlineData(0, "2024-03-05T07:08:09Z", "2024-03-05T07:08:09Z")]
    [InlineData(1200000, "2024-03-05T07:08:09.12Z", "2024-03-05T07:08:09.12Z")]
    [InlineData(1234500, "2024-03-05T07:08:09.123Z", "2024-03-05T07:08:09.12345Z")]
    public void FractionsAreWrittenWithoutTrailingZeros(int ticks, string iso, string withTicks)
    {
        // 1234500 ticks are 123.45 ms: the ISO form cuts them to .123, the tick form keeps .12345.
        // The Local kind must not shift the timestamp by the machine's time zone.
        var date = new DateTime(2024, 3, 5, 7, 8, 9, DateTimeKind.Local).AddTicks(ticks);
        Assert.Equal((iso, withTicks), (date.ToStringTechIso(), date.ToStringTechTicks()));
        Assert.Equal(1709622489, date.ToTimestampLong());
        // DateTime equality compares ticks and ignores Kind, so this proves the cut fraction but
        // not the kind of the result.
        Assert.Equal(new DateTime(2024, 3, 5, 7, 8, 9, DateTimeKind.Utc), date.AlignToSeconds());
    }

    [Fact]
    public void SecondsBeforeTheEpochAreCutTowardIt() =>
        Assert.Equal(0, new DateTime(1969, 12, 31, 23, 59, 59, 500).ToTimestampLong());
}
