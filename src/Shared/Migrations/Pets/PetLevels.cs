namespace Murvel.Shared.Migrations.Pets;

/// <summary>How much experience the levels of pets take, since data version 57.</summary>
internal static class PetLevels
{
    public const int Max = 80;

    /// <summary>The experience at which level 1, 2, 3... begins; the last number ends the last level.</summary>
    public static readonly int[] Thresholds =
    [
        0, 100, 200, 300, 400, 500, 600, 700, 900, 1100,
        1300, 1500, 1700, 1900, 2100, 2400, 2700, 3000, 3300, 3600,
        4000, 4400, 4800, 5200, 5700, 6200, 6700, 7300, 7900, 8600,
        9300, 10000, 10800, 11700, 12600, 13600, 14600, 15700, 16900, 18200,
        19600, 21100, 22700, 24400, 26200, 28100, 30100, 32300, 34600, 37100,
        39800, 42700, 45800, 49100, 52600, 56300, 60300, 64600, 69200, 74100,
        79300, 84900, 90900, 97300, 104200, 111500, 119300, 127700, 136700, 146300,
        156500, 167500, 179200, 191700, 205100, 219400, 234700, 251100, 268600, 287300,
        307300,
    ];

    public static int CalculatePetLevel(double experience) => CalculatePetLevel(experience, Thresholds);

    public static int CalculatePetLevel(double experience, int[] thresholds)
    {
        for (int level = 1; level < thresholds.Length; level++)
        {
            if (experience < thresholds[level])
                return level;
        }

        return thresholds.Length - 1;
    }
}
