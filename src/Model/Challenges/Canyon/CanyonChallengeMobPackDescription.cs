using Murvel.Model.Core;

namespace Murvel.Model.Challenges;

/// <summary>The creatures of one wave, in the groups in which they come.</summary>
public sealed class CanyonChallengeMobPackDescription : Description
{
    public CanyonChallengeMobPackDescription(string id, References references)
        : base(id)
    {
        MobWaves = [.. references.CanyonChallengeMobWaves.Values.Where(wave => wave.MobPackId == id).OrderBy(wave => wave.Number)];
        MobAmounts = MobWaves.GroupBy(wave => wave.AvatarId).ToDictionary(waves => waves.Key, waves => waves.Sum(wave => wave.Amount));
    }

    public List<CanyonChallengeMobWaveDescription> MobWaves { get; }

    /// <summary>By the id of the creature type.</summary>
    public Dictionary<string, int> MobAmounts { get; }
}
