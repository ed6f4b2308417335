/*
 * Plays the same 300 frames twice, the second time while four threads keep the processor busy, and
 * demands equal transcripts, so that a session depends on its seed and not on the speed of the
 * computer.
 */
using System.Globalization;

namespace Murvel.Client.Tests.Core;

public class RepeatableTests
{
    /// <summary>A fight after a journey, once on a quiet computer and once on a busy one.</summary>
    [Fact]
    public void TheSameSeedGivesTheSameSessionHoweverBusyTheComputerIs()
    {
        var quiet = Play();
        var isBusy = true;
        // The threads spin until the flag is cleared after the second run. As background threads
        // they can't keep the test process alive if that run throws.
        for (var i = 0; i < 4; i++)
            new Thread(() => { while (Volatile.Read(ref isBusy)) Thread.SpinWait(100); }) { IsBackground = true }.Start();

        var busy = Play();
        Volatile.Write(ref isBusy, false);

        Assert.Equal(quiet, busy);
    }

    private static List<string> Play()
    {
        using var play = PlaySession.InMidGame();
        play.Travel("home_to_field");
        var frames = new List<string>();
        for (var frame = 0; frame < 300; frame++)
        {
            var seen = play.Place.Characters.GetValues().Select(one => string.Create(
                CultureInfo.InvariantCulture, $"{one.AvatarId} at {one.Position.X:0.00} {one.Position.Z:0.00} with {one.Stats.Health.Amount}"));
            frames.Add($"{play.Stage.Time.FrameCount}: {string.Join(", ", seen)}");
            play.Frames();
        }

        // The generator's next number closes the transcript, so a run that drew more or fewer
        // random numbers is likely to differ even where the characters look the same.
        return [.. frames, $"{play.Stage.Random.Next()}"];
    }
}
