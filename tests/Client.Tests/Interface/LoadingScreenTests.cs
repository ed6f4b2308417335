/*
 * Covers what is seen while the game loads or travels: the progress bars, the picture kept for the
 * next start, and the facts on the travel screen. The bars are tested by letting a set time pass
 * on a small stage and comparing the progress with worked-out values. LocationScreenFacts is
 * either filled by hand, to test how it is displayed, or gathered from a played world, to test
 * what it contains.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed class LoadingScreenTests : IDisposable
{
    private readonly WindowStage _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheBarGlidesThroughEachStep()
    {
        var screen = _game.Game.InitialLoadingScreen;
        _game.Pass(0.05);
        Assert.True(screen.IsShow);
        screen.SetStep(5, 40);
        // The target is the end of the step, 6/40. The bar starts inside the step by the share
        // already done: 5 + 5/40 = 5.125, and for step 3 below 3 + 3/40 = 3.075. A lower step also
        // takes the bar back.
        Assert.Equal((5.125f / 40, 6f / 40), (screen.CurrentProgress, screen.Progress));
        screen.SetStep(3, 40);
        Assert.Equal((3.075f / 40, 4f / 40), (screen.CurrentProgress, screen.Progress));
        _game.Pass(0.3);
        // The bar gains 1/30 a second, so 0.3 seconds add 0.01.
        Assert.Equal(3.075f / 40 + 0.3f / 30, screen.CurrentProgress, 1e-4f);
        _game.Pass(1);
        // Another second at that pace would pass 0.12, but the bar stops at its target, 4/40.
        Assert.Equal(0.1f, screen.CurrentProgress);
    }

    [Fact]
    public async Task ThePhotographServesTheNextStartUnlessItFitsNoMore()
    {
        var photograph = new LoadingPhotograph(_game.Stage);
        Assert.Null(await photograph.FindAsync());
        await photograph.KeepAsync(new RenderTexture(1920, 1080));
        Assert.Equal(1080, (await photograph.FindAsync())?.Height);

        _game.Stage.Screen.Resize(1280, 720);
        // The picture kept is 1080 high and the screen now 720, so it no longer fits and is not
        // offered.
        Assert.Null(await photograph.FindAsync());
        await photograph.KeepAsync(new RenderTexture(1280, 720));
        // Only one file is left, so keeping a picture replaces the one before.
        var file = Assert.Single(Directory.GetFiles(_game.Stage.Folders.Persistent, "loading_*"));
        // A damaged file has to count as no picture and must not make the start fail.
        await File.WriteAllTextAsync(file, "cut");
        Assert.Null(await photograph.FindAsync());
    }

    [Fact]
    public void TheTravelScreenCreepsOnUntilItIsNearlyFull()
    {
        var screen = _game.Game.LocationScreen;
        screen.Init(_game.Game);
        screen.Show(new LocationScreenFacts());
        _game.Pass(36);
        Assert.Equal(0.48f, screen.CurrentProgress, 0.002f);
        // At the pace of the first 36 seconds the bar would reach 1.28 after 96, so it is held
        // just short of full.
        _game.Pass(60);
        Assert.Equal(0.97f, screen.CurrentProgress, 0.002f);
    }

    [Fact]
    public void WhoeverEntersAPlaceFromTheWorldMapGetsItsForecast()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        Assert.Equal("tip_forecast_field", LocationScreenFacts.Of(play.World, play.Game.DayNightTimeManager, isEntering: true).TipText);
        // The tip may differ from call to call, so twenty are drawn; it is enough that they are
        // not all the forecast.
        var others = Enumerable.Range(0, 20).Select(_ => LocationScreenFacts.Of(play.World, play.Game.DayNightTimeManager, isEntering: false).TipText);
        Assert.NotEqual(["tip_forecast_field"], others.Distinct());
    }

    [Fact]
    public void OneWhoHasFallenAbroadSeesNoPictureOfTheWayHome()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        Assert.NotEmpty(LocationScreenFacts.Of(play.World, play.Game.DayNightTimeManager, isEntering: false).LocationImage);

        play.Player.ReviveCharacter();
        Assert.Empty(LocationScreenFacts.Of(play.World, play.Game.DayNightTimeManager, isEntering: false).LocationImage);
    }

    [Theory]
    [InlineData(19, true, 13.5, "13:30")]
    [InlineData(20, false, 7.25, "07:15")]
    [InlineData(21, false, null, null)]
    public void TheTravelScreenTellsHowThePlayerIs(int health, bool isBad, double? hours, string? time)
    {
        var screen = _game.Game.LocationScreen;
        screen.Init(_game.Game);
        // Read before Show, while the text still has the colour that it was designed with.
        var good = Part<Text>("health").Color;
        screen.Show(new LocationScreenFacts { Health = health, MaxHealth = 100, Energy = 7.9f, Time = hours, DayNight = DayNightState.Night, Difficulty = 2 });
        Assert.Equal(isBad, Part<Text>("health").Color != good);
        // Energy is cut and not rounded, so 7.9 reads "7". Health of 19 in 100 counts as bad, 20
        // no longer does.
        Assert.Equal((health.ToString(), "7"), (Part<Text>("health").Value, Part<Text>("energy").Value));
        // Without a time the text is hidden, which is read as null here.
        Assert.Equal(time, Part<Text>("time") is { Owner.ActiveSelf: true } shown ? shown.Value : null);
        var pips = screen.Owner.Find("threatPanel")!.Down<Image>().Select(pip => pip.Sprite).ToArray();
        // Difficulty 2 lights the first two pips, so they share a sprite and the third has
        // another.
        Assert.Same(pips[0], pips[1]);
        Assert.NotSame(pips[1], pips[2]);
        screen.SetDifficulty(0);
        Assert.False(screen.Owner.Find("threatPanel")!.ActiveSelf);
    }

    private T Part<T>(string name) where T : class => _game.Game.LocationScreen.Owner.Find(name)!.Get<T>()!;
}
