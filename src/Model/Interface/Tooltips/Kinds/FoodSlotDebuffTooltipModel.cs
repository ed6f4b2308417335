namespace Murvel.Model.Interface;

/// <summary>Hunger or thirst, and what helps.</summary>
public sealed record FoodSlotDebuffTooltipModel(StatusBarTooltipItemModel Item, string Hint) : ITooltipModel
{
    public string Type => "food_slot_debuff";
}
