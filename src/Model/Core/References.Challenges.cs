/*
 * Loads the tables of the canyon, spirit cave and safecracker challenges on first read. Most use
 * the common builders, while two properties call their constructors themselves because these take
 * more than an id and a node.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<CanyonChallengeMobWaveDescription> CanyonChallengeMobWaves =>
        field ??= CreateDescriptions<CanyonChallengeMobWaveDescription>("canyon_challenge_mob_waves");

    public Descriptions<CanyonChallengeWaveDescription> CanyonChallengeWaves =>
        field ??= CreateDescriptions<CanyonChallengeWaveDescription>("canyon_challenge_waves");

    public CanyonChallengeDescription CanyonChallengeDescription => field ??= Record<CanyonChallengeDescription>("canyon_challenge_common");

    public Descriptions<SpiritCaveAbilityDescription> SpiritCaveAbilities =>
        field ??= CreateTypedDescriptions<SpiritCaveAbilityDescription>("spirit_cave_abilities");

    /// <summary>
    /// The wave also receives its position among the keys, which the common builders don't pass on,
    /// so the order of entries in the data has a meaning.
    /// </summary>
    public Descriptions<SpiritCaveMobWaveDescription> SpiritCaveMobWaves => field ??= Table(
        "spirit_cave_mob_waves", (id, entries) => new SpiritCaveMobWaveDescription(id, entries.IndexOf(id), entries.GetNode(id)));

    /// <summary>
    /// The rooms are loaded inside this build and have no property here. Their node can be taken
    /// only once, so other code has to reach them through this record.
    /// </summary>
    public SpiritCaveDescription SpiritCave => field ??= Record(
        "spirit_cave_common",
        node => new SpiritCaveDescription(node, CreateDescriptions<SpiritCaveRoomDescription>("spirit_cave_rooms"), this));

    public Descriptions<SpiritCaveLadderPromotionViewDescription> SpiritCaveLadderPromotionView =>
        field ??= CreateDescriptions<SpiritCaveLadderPromotionViewDescription>("spirit_cave_ladder_promotion_view");

    public SafecrackerDescription SafecrackerDescription => field ??= Record<SafecrackerDescription>("safecracker");
}
