/*
 * Adds food, growing animals, output and progress of a shed to the common workbench state.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("shed_workbench", "shed")]
public sealed class ShedWorkbenchData : WorkbenchData
{
    [JsonName("food_amount")] public double FoodAmount;
    [JsonName("animals_growing")] public int AnimalsGrowing;
    [JsonName("output_amount")] public int OutputAmount;
    [JsonName("progress")] public float Progress;
    /// <summary>
    /// Stored apart from IsWaitingForFood, so a record can carry both reasons at once.
    /// </summary>
    [JsonName("is_waiting_for_free_space")] public bool IsWaitingForFreeSpace;
    [JsonName("is_waiting_for_food")] public bool IsWaitingForFood;
}
