/*
 * Gives one creature's score, with a separate amount per wave.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonMobData
{
    [JsonName("id")] public string? Id;
    [JsonName("score")] public int Score;
    [JsonName("score_per_wave")] public int ScorePerWave;
}
