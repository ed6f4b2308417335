using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>
/// Believable saves for tests and benchmarks. One seed always gives the same save, and every value in it survives
/// writing and reading.
/// </summary>
public static class SampleProfiles
{
    /// <summary>A first hour: the opening quests, a tent and a handful of wood.</summary>
    public static ProfileData NewPlayer(int seed = 1) => Build(seed, new SampleProgress
    {
        Days = 0.04,
        PlayingHours = 0.8,
        Level = 2,
        Tier = 1,
        Locations = 1,
        Pets = 1,
        Quests = 2,
    });

    /// <summary>A first base, the nearest locations and the first pets.</summary>
    public static ProfileData AfterOneWeek(int seed = 1) => Build(seed, new SampleProgress
    {
        Days = 7,
        PlayingHours = 14,
        Level = 18,
        Tier = 2,
        Locations = 4,
        Pets = 9,
        Quests = 16,
        Ladders = 1,
    });

    /// <summary>Some 3 MB of JSON: a full base, nine crowded valleys, sixty pets and long histories.</summary>
    public static ProfileData AfterTwoYears(int seed = 1) => Build(seed, new SampleProgress
    {
        Days = 730,
        PlayingHours = 1400,
        Level = 80,
        Tier = 4,
        Locations = 9,
        Pets = 60,
        Quests = 34,
        Ladders = 5,
        HasClan = true,
    });

    private static ProfileData Build(int seed, SampleProgress progress)
    {
        var sample = new Sample(seed, progress);
        AccountSample.Fill(sample);
        PlayerSample.Fill(sample);
        HomeSample.Fill(sample);
        LocationSample.Fill(sample);
        PetSample.Fill(sample);
        QuestSample.Fill(sample);
        ShopSample.Fill(sample);
        if (progress.Tier > 1)
        {
            FeatureSample.Fill(sample);
            LadderSample.Fill(sample);
        }

        if (progress.HasClan)
            ClanSample.Fill(sample);
        return sample.Profile;
    }
}
