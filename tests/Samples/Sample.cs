using System.Globalization;
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>One save in the making, with the dice and the clock that all its parts share.</summary>
internal sealed class Sample(int seed, SampleProgress progress)
{
    /// <summary>2027-01-01.</summary>
    public const double Now = 1_798_761_600;

    private readonly Random _random = new(seed);

    public ProfileData Profile { get; } = new();

    public PlayerData Player => Profile.Player;

    public SampleProgress Progress { get; } = progress;

    public double FirstLaunch => Now - Whole(Progress.Days * 86400);

    /// <summary>From <paramref name="min"/> to <paramref name="max"/>, both possible.</summary>
    public int Between(int min, int max) => _random.Next(min, max + 1);

    /// <summary>Two decimals, because a save keeps no more than five.</summary>
    public double Between(double min, double max) => Math.Round(min + _random.NextDouble() * (max - min), 2);

    public float Fraction(double min, double max) => (float)Between(min, max);

    public bool Chance(double share) => _random.NextDouble() < share;

    public T Pick<T>(IReadOnlyList<T> values) => values[_random.Next(values.Count)];

    /// <summary>A moment since the first launch, at most so many days ago.</summary>
    public double Past(double maxDays = double.MaxValue) =>
        Now - Whole(_random.NextDouble() * Math.Min(maxDays, Progress.Days) * 86400);

    public Vector3Data Place(double radius) => new(Fraction(-radius, radius), 0, Fraction(-radius, radius));

    public string NextInstanceId() =>
        Player.WorldObjectSystem.InstanceIdCounter++.ToString(CultureInfo.InvariantCulture);

    public string NextGuid()
    {
        var bytes = new byte[16];
        _random.NextBytes(bytes);
        return new Guid(bytes).ToString();
    }

    /// <summary>One entry per id.</summary>
    public static Dictionary<string, T> Map<T>(IEnumerable<string> ids, Func<string, T> value) =>
        ids.ToDictionary(id => id, value);

    public static List<T> List<T>(int count, Func<int, T> value) => [.. Enumerable.Range(0, count).Select(value)];

    private static double Whole(double seconds) => Math.Floor(seconds);
}
