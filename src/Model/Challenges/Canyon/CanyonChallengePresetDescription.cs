namespace Murvel.Model.Challenges;

/// <summary>One programme of waves: some with a fixed number, and others that fill all other numbers in turn.</summary>
public sealed class CanyonChallengePresetDescription(string presetId)
{
    public string PresetId { get; } = presetId;

    /// <summary>By their number, from 1.</summary>
    public Dictionary<int, CanyonChallengeWaveDescription> FixedWaves { get; } = [];

    public List<CanyonChallengeWaveDescription> RepeatedWaves { get; } = [];

    public void AddWave(CanyonChallengeWaveDescription wave)
    {
        if (wave.IsRepeated)
            RepeatedWaves.Add(wave);
        else
            FixedWaves.Add(wave.Number, wave);
    }

    /// <param name="waveIndex">From 0.</param>
    public CanyonChallengeWaveDescription? GetWave(int waveIndex) =>
        FixedWaves.GetValueOrDefault(waveIndex + 1) ?? (RepeatedWaves.Count > 0 ? RepeatedWaves[waveIndex % RepeatedWaves.Count] : null);
}
