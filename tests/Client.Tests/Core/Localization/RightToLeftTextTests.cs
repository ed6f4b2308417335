using Murvel.Client.Core;

namespace Murvel.Client.Tests.Core;

public sealed class RightToLeftTextTests
{
    /// <summary>Hebrew letters have one form each, so the order is easy to see.</summary>
    [Theory]
    [InlineData("אבג", "גבא")]
    [InlineData("אב 125 גד", "דג 125 בא")]
    [InlineData("אב {0} גד", "דג {0} בא")]
    [InlineData("+{0}%", "+{0}%")]
    [InlineData("אב 10-15 (-3)", "(-3) 10-15 בא")]
    [InlineData("אב Murvel 2 now גד", "דג Murvel 2 now בא")]
    [InlineData("אב (גד)", "(דג) בא")]
    [InlineData("א<b>בג</b>ד", "ד<b>גב</b>א")]
    [InlineData("א<color=#fff>ב<b>ג</b></color>", "<color=#fff><b>ג</b>ב</color>א")]
    [InlineData("אב\nגד", "בא\nדג")]
    [InlineData("אב \u200E~/a.b\u200E", "~/a.b בא")]
    public void LettersStandInTheOrderInWhichTheyAreSeen(string text, string seen) => Assert.Equal(seen, RightToLeftText.Fix(text));

    [Fact]
    public void TurnedAroundItReadsFromTheRight() =>
        Assert.Equal("אב 521 <b>ג</b>", RightToLeftText.Reverse(RightToLeftText.Fix("אב 125 <b>ג</b>")));

    [Theory]
    [InlineData("<noparse>א <3</noparse>", "<noparse>3< א</noparse>")]
    [InlineData("<b><noparse>א</b></noparse></b>", "<b><noparse>>b/<א</noparse></b>")]
    [InlineData("<noparse><b>א<noparse></noparse>", "<noparse>>esrapon<א>b<</noparse>")]
    [InlineData("<noparse>א>b<>esrapon/<</noparse>", "<noparse>><b>א</noparse>")]
    public void WhatAPlayerHasWrittenHasNoTags(string text, string turned) => Assert.Equal(turned, RightToLeftText.Reverse(text));

    [Theory]
    [InlineData("بيت", "\uFE91\uFEF4\uFE96")] // Joined at the start, on both sides, at the end.
    [InlineData("دار", "\uFEA9\uFE8D\uFEAD")] // These join nothing behind them.
    [InlineData("سلام", "\uFEB3\uFEFC\uFEE1")] // Lam and alef are one letter.
    [InlineData("بَيت", "\uFE91\u064E\uFEF4\uFE96")] // Marks don't part their neighbours.
    [InlineData("ماء", "\uFEE3\uFE8E\uFE80")]
    public void ArabicLettersJoinTheirNeighbours(string text, string joined) => Assert.Equal(joined, ArabicLetters.Join(text));
}
