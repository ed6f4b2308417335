/*
 * Holds the game's sounds to limits for clicks, rumble, loudness and likeness. The tests pick
 * their sounds by parts of the id or path, so renaming a sound can move it out of a test.
 */
using Murvel.Tools.Commands;
using Murvel.Tools.Listening;

namespace Murvel.Tools.Tests.Listening;

/// <summary>All that the game lets people hear, measured.</summary>
public sealed class SoundsTests
{
    /// <summary>
    /// Measured on first use and then shared, as xUnit makes a new instance of the class for each
    /// test.
    /// </summary>
    private static readonly Lazy<List<SoundReport>> All = new(() => SoundsCommand.Measure(""));

    [Fact]
    public void WhatRepeatsHasNoClickAndNothingHumsBelowWhatSpeakersPlay()
    {
        Assert.All(All.Value, sound => Assert.True(sound.Seam < 4, $"{sound.View.Id} clicks where it begins anew: {sound.Seam:0.0}"));
        Assert.All(All.Value, sound => Assert.True(sound.Rumble < 0.02, $"{sound.View.Id} has {sound.Rumble:0%} of its energy below 30 Hz"));
        // Without a repeating sound the limit on seams would show nothing.
        Assert.Contains(All.Value, sound => sound.Clip.Repeats);
    }

    [Fact]
    public void OnlyTheVolumesMixAndPlacesStayBelowTheirMusic()
    {
        // Sounds are made at -23 LUFS: -23.4 passes, -22.4 does not.
        Assert.All(All.Value, sound => Assert.True(MathF.Abs(sound.Loudness + 23) < 0.5f, $"{sound.View.Id} is made at {sound.Loudness:0.0} LUFS"));
        Assert.All(All.Value, sound => Assert.True(sound.Heard is > -42 and < -18, $"{sound.View.Id} is heard at {sound.Heard:0.0} LUFS"));
        // The quietest music sets the limit, so ambience stays below every piece.
        var music = All.Value.Where(sound => sound.View.Id.StartsWith("music")).Min(sound => sound.Heard);
        Assert.All(
            All.Value.Where(sound => sound.View.Id.Contains("ambien")),
            sound => Assert.True(sound.Heard <= music, $"{sound.View.Id} covers the music: {sound.Heard:0.0} LUFS"));
    }

    [Fact]
    public void EverySpeciesIsKnownByItsCallAndBlowsAreHeardOnSmallSpeakersToo()
    {
        // Pairs become sentences, so a failure names both calls and their distance.
        Assert.Empty(SoundsCommand.FindTwins(All.Value.FindAll(sound => sound.View.Id.EndsWith("_idle")))
            .Select(pair => $"{pair.One.View.Id} is only {pair.Difference:0.0} dB from {pair.Other.View.Id}"));
        Assert.All(
            All.Value.Where(sound => sound.View.Id.Contains("_hit_") || sound.View.Id.Contains("_step_") || sound.View.Path.Contains("engine")),
            sound => Assert.True(sound.Body > 0.25, $"{sound.View.Id} has only {sound.Body:0%} of its energy above 250 Hz"));
    }
}
