/*
 * Checks the timing helpers by the lines they log and the time they count. LinesOf listens to
 * GameLog while a test's action runs and hands back the lines that begin with its label. Patterns
 * then check the wording and, where a sleep makes it possible, the size of the numbers. The
 * stopwatch logs nothing and is read directly.
 */
using Murvel.Shared.Diagnostics;

namespace Murvel.Shared.Tests.Diagnostics;

public class MeasurementTests
{
    private static List<string> LinesOf(string label, Action measure)
    {
        var lines = new List<string>();
        void Listen(LogLevel level, string line, Exception? e)
        {
            // The event is static, so lines from other code can arrive as well; the label keeps
            // them out.
            if (line.StartsWith(label))
                lines.Add(line);
        }

        GameLog.Written += Listen;
        try
        {
            measure();
        }
        finally
        {
            // Without this, a measurement that throws would leave the listener attached for later
            // tests.
            GameLog.Written -= Listen;
        }

        return lines;
    }

    [Fact]
    public void AveragesAreLoggedAfterANumberOfCalls()
    {
        var lines = LinesOf("calls", () =>
        {
            var measurement = new AverageToCallNumberMeasurement("calls", 3);
            // Seven calls in groups of three give two lines, after the third and the sixth; the
            // seventh stays unreported.
            for (var i = 0; i < 7; i++)
            {
                measurement.Begin();
                // Only the second call sleeps, so the first line must show a maximum of at least
                // 20 ms.
                Thread.Sleep(i == 1 ? 20 : 0);
                measurement.End();
            }
        });
        Assert.Equal(2, lines.Count);
        Assert.Matches(@"^calls perf time calls 3\. avgPerCall:\d+(\.\d+)? totalTime:\d+ minmax:\d+-([2-9]\d|\d{3,})$", lines[0]);
    }

    [Fact]
    public void AShareOfFrameTimeIsLoggedAfterASpan()
    {
        var lines = LinesOf("frames", () =>
        {
            var measurement = new AverageToFrameMeasurement("frames", 300, 30);
            measurement.Begin();
            measurement.End();
            // The pause outlasts the span of 300, so the second round logs the one expected line.
            Thread.Sleep(320);
            measurement.Begin();
            measurement.End();
        });
        Assert.Matches(@"^frames perf time consumed \d+/\d+\. frames:[\d.]+ avgPerFrame:[\d.]+ [\d.]+%$", Assert.Single(lines));
    }

    [Fact]
    public void ASampleIsLoggedFromItsThresholdOn()
    {
        var lines = LinesOf("sample", () =>
        {
            TimeSample.Get("sample always ", 0).Finish();
            TimeSample.Get("sample never ", 100000).Finish();
            var paused = TimeSample.Get("sample paused ", 0);
            paused.Pause();
            // At most three digits are accepted for this sample, so the paused second must not be
            // counted.
            Thread.Sleep(1000);
            paused.Continue();
            paused.Finish();
        });
        Assert.Equal(2, lines.Count);
        Assert.Matches(@"^sample always \d+ms$", lines[0]);
        Assert.Matches(@"^sample paused \d{1,3}ms$", lines[1]);
    }

    [Fact]
    public void AStopwatchAddsUpAndStandsStillWhenStopped()
    {
        var stopwatch = StructStopwatch.StartNew();
        Thread.Sleep(5);
        stopwatch.Stop();
        var first = stopwatch.Elapsed;
        Thread.Sleep(5);
        Assert.Equal(first, stopwatch.Elapsed);
        stopwatch.Start();
        Thread.Sleep(5);
        // Start goes on from the time already counted: two sleeps of 5 ms make about 10. The wide
        // upper limit allows for a slow machine.
        Assert.InRange(stopwatch.Elapsed.TotalMilliseconds, 9.9, 5000);
        stopwatch.Reset();
        Assert.Equal((0, false), (stopwatch.ElapsedTicks, stopwatch.IsRunning));
    }
}
