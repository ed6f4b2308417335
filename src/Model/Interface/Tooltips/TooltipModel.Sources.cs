/*
 * Adds the texts and counts around an item: its description, where it is made or found, its recipe
 * and how many the player has. Item rows rest on StackDescription, while resources are looked up
 * by the stack id. Order matters for the description and the production source: HidesDescription
 * looks at the rows already in Items, so a Special row has to be added before them to take their
 * place.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>What a thing is, where it comes from, and how many the player has.</summary>
public sealed partial class TooltipModel
{
    /// <summary>A row that explains the item takes the place of its description.</summary>
    private bool HidesDescription => StackDescription is { ShowDescription: false }
        && Items.Values.Exists(row => row is TooltipProperty { StatType: TooltipStatPropertyType.Special });

    private void AppendSourceWorkbench()
    {
        if (StackDescription is not { ProducedAtWorkbenchBuilding: { } building } item || item.ShouldHideSourceWb(BpLevel))
            return;

        string name = Translate(building.View.Name);
        string level = Translate("ui_workbench_lvl").SafeFormat(building.Tier + 1);
        // A name with a placeholder takes the level there. A name without one has no room for it,
        // so the flag puts the level behind the name. The level is the tier plus one, tier 0
        // reading as 1.
        string text = _forceAppendWorkbenchLevel && !name.IsFormat() ? $"{name} {level}" : name.SafeFormat(level);
        Items.Add(new TooltipProperty(Kinds["source_workbench"], text) { Icon = building.WorkbenchTypeIcon });
    }

    private void AppendSourceLocation()
    {
        if (StackDescription is not { } item || item.SourceLocations.Count + item.SourceLocationNames.Count == 0)
            return;
        // Locations given by id are looked up for their names, so each id must exist in the
        // references; the names listed directly are joined on as they are. JoinTranslated then
        // treats both alike.
        var names = item.SourceLocations.Select(id => References.GlobalMapLocations[id].Name).Concat(item.SourceLocationNames);
        Items.Add("source_location", JoinTranslated(names));
    }

    private void AppendResourceProperties()
    {
        // StackDescription is not checked here, so a resource entry sets the caption even when the
        // id belongs to an item as well.
        if (_stackId is null || !References.ResourceViewDescriptions.TryGetValue(_stackId, out var resource))
            return;
        Caption = Translate(resource.Name);
        AppendText(Translate(resource.Description));
    }

    private void AppendAmounts()
    {
        if (StackDescription is not { ShowAmounts: true, Id: var id } || world.GlobalMap.HomeBuilder is not { } home)
            return;

        // A new kind of container has to join this mask or the player's one below, or its contents
        // are left out of the amounts.
        const ContainerType Stores = ContainerType.Default | ContainerType.StorageContainer | ContainerType.Wagon | ContainerType.Warehouse;
        var storage = home.StorageInventories;
        Items.Add("amount_player", storage.StackAmount(id, ContainerType.PlayerInventory | ContainerType.PlayerEquip));
        Items.Add("amount_storages", storage.StackAmount(id, Stores));
        Items.Add("amount_inbox", world.Player.ShopInbox.GetStackAmount(id, true, false));
    }

    private void AppendDescription()
    {
        // Equipment shows its description just in recipe tooltips.
        if (StackDescription is not { } item || (Type == EquipType && _recipe is null) || HidesDescription)
            return;

        string text = Translate(item.GetFullDescription(BpLevel));
        // An egg's text has a place for its habitats. With none to fill in, another term replaces
        // the whole text.
        if (item.PetEggDescription is { } egg)
            text = egg.Habitats.Count == 0 ? Translate("mur_egg_fake_description") : text.SafeFormat(JoinTranslated(egg.Habitats));
        // For a lootbox the first entry with a codex pet fills the text with its amount and its
        // locations; without such an entry the text stays as it is.
        if (item.TryGetLootboxDescription(out var lootbox)
            && lootbox.GetAllLootboxItems().Find(entry => entry.CodexPet is not null) is { } dna)
            text = text.SafeFormat(dna.Amount.ToStringLookup(), JoinTranslated(dna.GlobalMapLocations.Select(location => location.Name)));
        AppendText(text);
    }

    private void AppendText(string text)
    {
        if (text.Length > 0)
            Items.Add(DescriptionRow, text);
    }

    private void AppendProductionSource()
    {
        // The pattern lets through only a term with at least one character, so null and empty
        // terms give no row.
        if (StackDescription is not { } item || HidesDescription || item.GetProductionSourceDescription(BpLevel) is not [_, ..] term)
            return;
        Items.Add(new TooltipProperty(Kinds["production_source"], Translate(term)) { Icon = item.GetProductionSourceIcon(BpLevel) });
    }

    private void AppendRecipeProperties()
    {
        if (_recipe is not { } recipe)
            return;

        var recipes = world.Player.Recipes;
        if (recipes.NeedBlueprintParts(recipe))
            AppendText(
                Translate("ui_recipe_blueprint_parts").SafeFormat(recipes.GetBlueprintParts(recipe.Id), recipe.RequiredBlueprintParts));

        // The given workbench decides; without one the shortest time among those that know the
        // recipe is taken. The cast to int? makes Min return null for an empty sequence, where a
        // plain int would throw. Null becomes 0, and then no row is added.
        double time = _regularWorkbench?.GetRecipeTime(recipe.Id) ?? References.Workbenches.Values
            .Where(workbench => workbench.RecipeIdToWorkbenchRecipe.ContainsKey(recipe.Id))
            .Min(workbench => (int?)workbench.GetCraftTime(recipe.Id)) ?? 0;
        if (time > 0)
            Items.Add("craft_time", (float)time);
    }

    private void AppendWarehouseProperties()
    {
        if (_lockedByWarehouse)
            Items.Add("locked_by_warehouse");
    }
}
