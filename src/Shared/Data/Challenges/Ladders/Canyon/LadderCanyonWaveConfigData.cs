/*
 * Sets up one wave by number; its timer and combo may each be null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonWaveConfigData
{
    [JsonName("wave_number")] public int WaveNumber;
    [JsonName("timer")] public LadderCanyonTimerConfigData? Timer;
    [JsonName("combo")] public LadderCanyonComboConfigData? Combo;
}
