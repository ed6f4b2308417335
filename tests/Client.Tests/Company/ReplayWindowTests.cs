/*
 * Opens the replay window on recordings made in the test, with no raid played beforehand.
 * RaidFilm.Make packs a recording into text, and a callback can add entries of its own before
 * that. The window gets this text in its dialog context, and the tests let time pass and compare
 * icons, positions and visible texts. Broken texts take the same way in and must end in a message.
 */
using System.Numerics;
using Murvel.Client.Company;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;
using Murvel.Shared.Replay.Views;

namespace Murvel.Client.Tests.Company;

public sealed class ReplayWindowTests
{
    [Fact]
    public void ARaidIsShownAsItHappenedAndFasterOnRequest()
    {
        using var play = PlaySession.AtHome();
        play.Open(new ClanPvPReplayDialogContext(RaidFilm.AssaultId, RaidFilm.Make([])));
        play.Pass(4);
        var attacker = play.All<ClanPvPReplayCharacterController>().Single(static icon => icon.Name == "Ann");
        // Four seconds in, the attacker is on the way, so a distance of up to 2 is accepted; at
        // the end of the film it may be no more than 1.
        Assert.InRange(Vector3.Distance(attacker.Position, new(10, 0, 5)), 0, 2);
        Assert.True(play.Shows("Ann") && play.Shows("Saltmarsh") && !play.Shows("Guard"));

        // What is left of ten seconds, at four times the speed.
        play.Click("speedButton").Click("speedButton").Pass(2);

        // The guard's name contains markup. It must appear wrapped so that the tag is shown as
        // text and not obeyed.
        Assert.True(play.Shows("70") && play.Shows("<noparse><b>Guard</noparse>"));
        Assert.True(play.All<ClanPvPReplayDragboxController>().Single().Carrier is null);
        Assert.InRange(Vector3.Distance(attacker.Position, new(-20, 0, 20)), 0, 1);
    }

    [Fact]
    public void TheMapGlidesToWhomItFollows()
    {
        using var play = PlaySession.AtHome();
        play.Open(new ClanPvPReplayDialogContext(RaidFilm.AssaultId, RaidFilm.Make([]))).Pass(0.5);
        var centerer = play.All<ScrollRectCenterer>().Single();
        var map = (Rect)centerer.Owner.Find("map")!.Transform;
        // A position is a value, so this one stays as it was while the map moves.
        var start = map.AnchoredPosition;

        centerer.SetTarget(play.All<ClanPvPReplayCharacterController>().Single(static icon => icon.Name == "<b>Guard").RectTransform);
        play.Pass(0.1);
        // The two ranges don't overlap: a map that jumped to its target at once would already be
        // 150 or more away here and fail, and one that stood still would miss the lower bound of
        // 1.
        Assert.InRange(Vector2.Distance(start, map.AnchoredPosition), 1, 100);
        play.Pass(1.5);
        Assert.InRange(Vector2.Distance(start, map.AnchoredPosition), 150, 1000);
    }

    [Fact]
    public void WhoeverAReplayNeverShowedIsLeftOut()
    {
        using var play = PlaySession.AtHome();
        // Adds an attack on number 9, whom the film never introduces. The two icons expected are
        // those of Ann and the guard.
        var film = RaidFilm.Make([], static film => film.AcquireAndWrite<CharacterAttackReplayView>(0, static view => view.TargetInstanceId = 9));
        play.Open(new ClanPvPReplayDialogContext(RaidFilm.AssaultId, film)).Pass(0.5).Click("speedButton").Pass(0.5);
        Assert.Equal(2, play.All<ClanPvPReplayCharacterController>().Count());
    }

    [Theory]
    [InlineData("not a replay")]
    [InlineData("AAAA")]
    [InlineData(null)]
    public void ADamagedOrHostileReplayEndsInAMessage(string? text)
    {
        using var play = PlaySession.AtHome();
        play.ExpectError("ReplayPlayer");
        // Null stands for the oversized film, which has to be built here because attribute
        // arguments must be constants.
        text ??= RaidFilm.Make([], static film =>
        {
            // Packed, millions of these take a few kilobytes.
            for (var i = 0; i < 400_000; i++)
                film.Write(film.Acquire<CharacterDeadReplayView>(0));
        });

        play.Open(new ClanPvPReplayDialogContext(RaidFilm.AssaultId, text));
        play.Pass(1);

        Assert.True(play.Game.IsSystemMessageShown);
        // The message alone isn't enough: no player of the replay may be left behind it.
        Assert.Empty(play.All<ClanPvPReplayPlayerController>());
    }
}
