using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A place in the stomach for one food or drink.</summary>
public sealed class FoodSlotDescription(string id, RawNode node) : Description(id)
{
    public const string DrinkTag = "drink";

    public string Tag { get; } = node.GetString("tag");
    public string Icon { get; } = node.GetAddress("icon");
    public bool IsDrink => Tag == DrinkTag;
}
