using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A room of the cave: the packs of which one is drawn for it, and the choice that follows it.</summary>
public sealed class SpiritCaveRoomDescription : Description
{
    public SpiritCaveRoomDescription(string id, RawNode node, References references)
        : base(id)
    {
        Number = node.GetInt("number");
        MinDivision = node.GetInt("min_division");
        LevelIndex = node.GetInt("location_number") - 1;
        MobsPacks = node.GetStringList("mob_packs").ConvertAll(packId => new SpiritCaveMobPackDescription(packId, references));
        AbilitySlots = node.GetStringList("ability_slots");
        node.Require(MobsPacks.Count > 0, "mob_packs", "a room needs a pack");
    }

    /// <summary>What its altar carries; rooms follow each other by it.</summary>
    public int Number { get; }

    public int MinDivision { get; }

    /// <summary>The scene that holds it, from 0.</summary>
    public int LevelIndex { get; }

    public List<SpiritCaveMobPackDescription> MobsPacks { get; }
    public List<string> AbilitySlots { get; }

    /// <param name="cheatMobPackIndex">-1 to draw.</param>
    public int GetRandomWaveMobsIndex(int cheatMobPackIndex, World world) =>
        cheatMobPackIndex == -1 ? world.Randoms.EngineRange(0, MobsPacks.Count) : Math.Clamp(cheatMobPackIndex, 0, MobsPacks.Count);

    public SpiritCaveMobPackDescription GetMobPack(int index) => MobsPacks[Math.Clamp(index, 0, MobsPacks.Count - 1)];
}

/// <summary>The waves of one way in which a room can go.</summary>
public sealed class SpiritCaveMobPackDescription(string id, References references) : Description(id)
{
    public List<SpiritCaveMobWaveDescription> MobWaves { get; } =
        [.. references.SpiritCaveMobWaves.Values.Where(wave => wave.MobPackId == id)];
}
