using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class FoodSlotData
{
    [JsonName("stack_id")] public string? StackId;
    [JsonName("start_ts")] public double StartTs;

    /// <summary>When the last food ran out; 0 while there is one.</summary>
    [JsonName("end_ts")] public double EndTs;

    /// <summary>Seconds taken off the food's duration so far.</summary>
    [JsonName("added_time")] public float AddedTime;

    [JsonName("period_mod")] public float PeriodMod;
}
