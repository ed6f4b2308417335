using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderCanyonComboConfigData
{
    [JsonName("time_gate_sec")] public double TimeGateSec;

    /// <summary>Each kill of the combo shortens the time for the next by this.</summary>
    [JsonName("time_decrement_percent")] public double TimeDecrementPercent;

    [JsonName("score")] public int Score;
}
