namespace Murvel.Model.Home;

/// <summary>Where a recipe is used.</summary>
public enum RecipeType
{
    None,

    /// <summary>Crafted at once, anywhere.</summary>
    Simple,
    Workbench,
    Building,
    Repair,
    Trader,
    Collection,
    PetFood,
    Recycle,
    Field,
    Shed,
    Egg,
}
