/*
 * Builds creatures for locations, with random stats bounded by the player's level. Creature takes
 * its stats from the Stats method, which needs only a health amount and so can serve other
 * characters as well.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

internal static class CharacterSample
{
    /// <summary>A creature that stands somewhere in a location.</summary>
    public static CharacterData Creature(Sample sample, string species)
    {
        // Drawn once and used for both positions, so that the creature stands where it started.
        var position = sample.Place(90);
        return new CharacterData
        {
            AvatarId = DesignIds.Avatar(species),
            TsCreate = sample.Past(3),
            InitedPosition = true,
            Position = position,
            InitialPosisiton = position,
            Rotation = new Vector3Data(0, sample.Between(0, 359), 0),
            Stats = Stats(sample, health: sample.Between(40, 900)),
            MobLevel = sample.Between(1, sample.Progress.Level),
            RankIndex = sample.Between(0, 2),
            BehaviourId = "mur_mob_behavior_neutral",
            IsDead = sample.Chance(0.1),
        };
    }

    /// <summary>
    /// Only health comes from the caller; hard points are drawn from 1 up to the player's level.
    /// </summary>
    public static StatsData Stats(Sample sample, int health) => new()
    {
        Health = new HealthStatData { Amount = health, Fluct = sample.Between(-10, 10) },
        Strength = new StrengthStatData
        {
            HardPoints = new HardPointStatData { HardPoints = sample.Between(1, sample.Progress.Level) },
            Fluct = sample.Between(-10, 10),
        },
    };
}
