namespace Murvel.Model.Interface;

/// <summary>The group of a tooltip in which a row stands.</summary>
public enum TooltipStatPropertyType
{
    Unknown,
    Common,
    Heal,
    Weapon,
    Description,
    ProductionSource,
    Amount,
    Character,
    Special,
    RepairWorkbench,
    SourceWorkbench,
    ItemLevel,
    PermanentBonus,
    TemporaryBonus,
    FoodStatistic,
    Perk,
    Info,
}
