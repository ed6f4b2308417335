/*
 * Holds what is needed to display a recipe, filled from the item or the building it makes. Each
 * constructor covers one kind of result, and they differ in where the tier comes from and whether
 * the name mentions it. Names are stored as translation keys and translated on request, so nothing
 * here depends on the language.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <summary>A recipe as the player sees it: the name, icon and tier of what it makes.</summary>
public sealed class TechnologyDescription
{
    private readonly string _name;
    private readonly bool _showLevel;

    public TechnologyDescription(RecipeDescription recipe, InventoryStackDescription result)
    {
        Recipe = recipe;
        Icon = result.Sprite;
        _name = result.NameWithWrapping;
        Rarity = (int)result.Rarity;
        Tier = ShowingTier = result.Tier;
    }

    /// <summary>
    /// Building tiers count from 0 and are shown from 1, hence the + 1. Buildings have no rarity of
    /// their own here and get a fixed 1.
    /// </summary>
    public TechnologyDescription(RecipeDescription recipe, BuildingDescription building)
    {
        Recipe = recipe;
        Icon = building.View.Sprite;
        _name = building.View.Name;
        _showLevel = true;
        Rarity = 1;
        Tier = building.Tier;
        ShowingTier = building.Tier + 1;
    }

    /// <summary>Food for pets has the tier of the feeder that takes it.</summary>
    public TechnologyDescription(RecipeDescription recipe, InventoryStackDescription food, BuildingDescription feeder)
        : this(recipe, food)
    {
        // Overwrites the food's own tiers that the chained constructor has set. _showLevel stays
        // false, so the name gets no tier suffix.
        Tier = feeder.Tier;
        ShowingTier = feeder.Tier + 1;
    }

    public string Id => Recipe.Id;

    public RecipeDescription Recipe { get; }

    public string Icon { get; }

    public int Rarity { get; }

    public int Tier { get; }

    public int ShowingTier { get; }

    public string GetLocalizedName(World world) => Localize(world, ' ');

    public string GetLocalizedNameWithWrapping(World world) => Localize(world, '\n');

    private string Localize(World world, char separator)
    {
        var localization = world.Providers.Localization;
        string name = localization.GetTranslation(_name);
        // A building of tier 0 shows its bare name; one of tier 1 gets the suffix with the number
        // 2.
        return _showLevel && Tier >= 1
            ? name + separator + localization.GetTranslation("ui_technology_furniture_tier").SafeFormat(Tier + 1)
            : name;
    }
}
