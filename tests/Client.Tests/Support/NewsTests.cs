/*
 * Checks that news articles load from the server, that reading one survives a restart, and which
 * limits keep an article from being shown.
 */
using Murvel.Client.Support;
using Murvel.Model.Support;
using Murvel.Platform.Input;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Support;

public sealed class NewsTests
{
    private const double Day = 86_400;

    [Fact]
    public void ArticlesComeFromTheServerAndStayRead()
    {
        using var play = PlaySession.AtHome();
        play.UntilDone(() => play.Player.News.IsLoaded);
        var all = play.Player.News.GetUnreadCount();
        Assert.False(play.Game.NewsManager!.HasFailed);

        play.Game.DialogsManager.ShowFullscreenDialog(new NewsDialogContext("market"));
        // The restart drops what was in memory, so the read mark must come from what was stored.
        play.Frames(2).Press(PadButton.East).Restart().UntilDone(() => play.Player.News.IsLoaded);

        Assert.Equal(all - 1, play.Player.News.GetUnreadCount());
        Assert.Equal("market", play.Player.News.ActualArticles.Single(play.Player.News.IsNotedArticle).Id);
    }

    /// <summary>
    /// The time is day 10, or 864000 s, so 864001 is still to come. An article without "ts" is 10
    /// days old: a life of 9 days is over, one of 10 is not. Noted on day 7, it outlives its 2
    /// days; a note time of 0 means unread. Versions compare by number, so 1.9.2 is below 1.10.0.
    /// </summary>
    [Theory]
    [InlineData("\"ts\": 864001", 0, false)]
    [InlineData("\"life_time_days\": 9", 0, false)]
    [InlineData("\"life_time_days\": 10", 0, true)]
    [InlineData("\"noted_life_time_days\": 2", 7 * Day, false)]
    [InlineData("\"noted_life_time_days\": 2", 0, true)]
    [InlineData("\"min_level\": 2", 0, false)]
    [InlineData("\"min_build_number\": 101", 0, false)]
    [InlineData("\"min_version\": \"1.10.0\"", 0, false)]
    [InlineData("\"min_version\": \"1.9\"", 0, true)]
    [InlineData("\"uids\": [\"somebody\"]", 0, false)]
    public void AnArticleIsInForceOnlyWithinItsLimits(string limit, double noteTs, bool isActual) => Assert.Equal(
        isActual,
        new NewsArticleDescription("a", JSONUtil.ReadJsonText($"{{{limit}}}"))
            .CheckActual(new TestWorld().World.Player, new NewsArticleParams(10 * Day, "1.9.2", 100, noteTs)));
}
