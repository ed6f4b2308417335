/*
 * Holds the food slots of a character; CharacterData leaves this null until the first meal.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class DigestionData
{
    [JsonName("food_slots")] public Dictionary<string, FoodSlotData> FoodSlots = [];
}
