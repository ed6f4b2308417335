/*
 * Fills the account part of a sample player: identity, data versions, save revisions and small
 * records such as news. Nearly all the numbers derive from the sample's progress, so that hours
 * played, launches and revisions agree with each other. Text and SaveVersion also serve outside
 * Fill; Text wraps names for the clan and ladder samples.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>Sign-in, versions and the save's own bookkeeping.</summary>
internal static class AccountSample
{
    public const int SaveVersion = 83;

    public static void Fill(Sample sample)
    {
        var player = sample.Player;
        var playedSeconds = Math.Floor(sample.Progress.PlayingHours * 3600);
        // One revision per whole second played: 2.5 hours give 9000.
        var revision = (long)playedSeconds;

        // Quotes, an umlaut and a Chinese character make the name a test of escaping and encoding.
        player.Name.Value = "Zoë \"Fuchs\" 狐";
        player.Uid = sample.NextGuid();
        player.Auth = sample.NextGuid();
        player.IdUser = sample.NextGuid();
        // Needs Uid from above, as the history holds the current one too.
        player.UidHistory.Add(player.Uid);
        player.DataVersion = Version("2.4.1", 2410);
        player.FirstLaunchDataVersion = Version(sample.Progress.Days > 30 ? "1.9.0" : "2.4.1", 1900);
        player.FirstLaunchTs = sample.FirstLaunch;
        player.PlayingTimeTs = playedSeconds + 0.25;
        player.LaunchesCount = 1 + (int)(sample.Progress.Days * 4);
        player.LaunchesCountCurrentVersion = 1;

        player.LastSaveTs = Sample.Now - 20;
        player.LastSaveRevision = revision;
        player.LastTryRevision = revision - 15;
        player.LastStoredRevision = revision - 15;
        // Revisions 90 apart that rise towards the last stored one: i = 19 gives revision - 105.
        player.LastHistoryRevisions = Sample.List(20, i => revision - 15 - (20 - i) * 90L);
        player.SaveIndex = (int)(sample.Progress.PlayingHours * 12);
        player.DemandingSave.Order.SaveSetups.Add("default");
        player.DemandingSave.Order.SoftTryRevisionBook.Add(revision + 30);
        player.DemandingSave.Order.DeadLineRevisionBook.Add(revision + 120);

        player.SocialConnectExists = true;
        player.SocialConnect["gpgs"] = new SocialConnectData
        {
            SocialId = Text("g1184"),
            Name = Text("Zoë F."),
            Country = Text("DE"),
            Locale = Text("de_DE"),
        };
        player.AbVariations["shop_layout_b"] = new AbVariationData { Salt = "shop_layout", Group = 2 };
        player.RegularMigrations.Migrations["errands"] = new RegularMigrationData { Revision = 3 };
        // The cast comes before the division, so 59.9 days give 1 + 59 / 30 = 2 articles.
        player.News.NotedArticles = Sample.Map(
            Enumerable.Range(1, 1 + (int)sample.Progress.Days / 30).Select(i => $"article_{i}"), _ => sample.Past());
    }

    public static UnicodeStringData Text(string value) => new() { Value = value };

    private static DataVersionData Version(string version, int build) => new()
    {
        Version = SaveVersion,
        BuildNumber = build,
        BuildVersion = version,
        Platform = "android",
        SocialType = "GPGS",
    };
}
