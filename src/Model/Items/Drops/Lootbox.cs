/*
 * Opens boxes from one of two sources, an inbox entry or an inventory cell; the constructor chosen
 * sets one and leaves the other null. Award draws one item per box, hands it to the player at
 * once, and takes the opened boxes from their source after the loop. Each draw first filters the
 * items by what the player can receive at that moment, so one reward can change what the next box
 * may give.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Selection;

namespace Murvel.Model.Items;

/// <summary>The boxes of one inbox entry or one cell, for as long as a window opens them.</summary>
public sealed class Lootbox
{
    private const string Source = "lootbox";
    private const string Consume = "consume";

    private readonly World _world;
    private readonly ShopV2InboxItem? _inboxItem;
    private readonly IInventoryCell? _inventoryCell;

    public Lootbox(LootboxDescription description, ShopV2InboxItem inboxItem, World world) =>
        (Description, _inboxItem, _world) = (description, inboxItem, world);

    public Lootbox(LootboxDescription description, IInventoryCell inventoryCell, World world) =>
        (Description, _inventoryCell, _world) = (description, inventoryCell, world);

    public LootboxDescription Description { get; }

    private Player Player => _world.Player;
    private IInventories Bag => Player.Character.Inventories;
    private AnalyticsProvider Analytics => _world.Providers.Analytics;

    public InventoryStackDescription? GetStackDescription() => _inboxItem?.GetStackDescription() ?? _inventoryCell?.Stack?.GetDescription();

    /// <summary>
    /// Read from the source on each call, so it falls as boxes are used up, and is 0 once the cell
    /// is empty.
    /// </summary>
    public int GetCount() => _inboxItem?.Count ?? _inventoryCell?.Stack?.GetAmount() ?? 0;

    /// <summary>How many may be opened at once: each box that can hold a stack needs an empty cell.</summary>
    public int CanTakeCount() => Description.NeedPutToInventory ? Math.Min(GetCount(), Bag.EmptyCellsCount()) : GetCount();

    /// <summary>Opens up to a number of boxes, stopping when the player can receive nothing more.</summary>
    /// <returns>What dropped, in the buffer if one is given.</returns>
    public List<LootboxItemDescription> Award(int count, List<LootboxItemDescription>? buffer = null)
    {
        // The buffer is cleared because its length also counts the boxes opened so far.
        var dropped = buffer ?? [];
        dropped.Clear();
        count = Math.Min(count, GetCount());
        // The count is tested first, so no random number is drawn once enough boxes are open. A
        // null from PickItem ends the loop early, and the remaining boxes stay with the player.
        while (dropped.Count < count && PickItem() is { } item)
        {
            // A blank has no name and is not reported here, but it is still added to the list and
            // so costs a box.
            if (Award(item) is { } name)
                Analytics.SendResourceSpend(Description.Id, name, 1, Consume, "", "");
            dropped.Add(item);
        }

        // Until this call the boxes still lie in their source, so their cell is not free while
        // rewards are handed out.
        UseUp(dropped.Count);
        if (dropped.Count > 0)
            _world.WorldEventBus.SendLootboxOpen(Description);
        return dropped;
    }

    /// <summary>All that the player could receive now, of any group.</summary>
    public List<LootboxItemDescription> GetPreviewItems(List<LootboxItemDescription>? buffer = null)
    {
        // Uses the same filter as a draw but joins all groups, so it can show items of later
        // groups that the next draw would not reach.
        var items = buffer ?? [];
        items.Clear();
        items.AddRange(Description.GroupedItems.SelectMany(group => group).Where(CanDrop));
        return items;
    }

    /// <summary>
    /// Blueprints depend on the player's recipes and stacks on room in the bag; pets, DNA and
    /// blanks pass, as they have no stack.
    /// </summary>
    private bool CanDrop(LootboxItemDescription item)
    {
        if (item.Recipe is { } recipe)
            return Player.Recipes.CanRollBlueprint(recipe);

        int amount = item.GetStackAmount(out var stack);
        // The whole amount must fit: 5 items with room for 4 are refused, not split.
        return stack is null || Bag.StackAmountFreeSpace(stack) >= amount;
    }

    /// <summary>
    /// Takes the first group with a receivable item and draws by weight among those items only. If
    /// the first group holds just a stack that no longer fits and the second a pet, the pet drops.
    /// When no group qualifies, the null-conditional call also skips NextDouble.
    /// </summary>
    private LootboxItemDescription? PickItem() => Description.GroupedItems
        .Select(group => group.FindAll(CanDrop))
        .FirstOrDefault(items => items.Count > 0)
        ?.ChoiceItem(_world.Randoms.Randoms[Description.RandomDescription.Id].NextDouble(), item => item.Weight);

    /// <returns>What analytics call it; null for a blank.</returns>
    private string? Award(LootboxItemDescription item) => item switch
    {
        { Stack: { } stack } => AwardStack(stack.Id, stack, item.Amount, null),
        { StackPreset: { } preset } => AwardStack(preset.Id, preset.Stack, preset.StackAmount, preset),
        { PetPreset: { } pet } => AwardPet(pet),
        { CodexPet: { } pet, Amount: > 0 } => AwardDna(pet, item.Amount),
        { Recipe: { } recipe } => AwardBlueprint(recipe),
        _ => null,
    };

    /// <summary>
    /// The name is what analytics see, the preset's id in the case of a preset, while the event bus
    /// gets the id of the stack itself. A plain stack passes no stats or flucts.
    /// </summary>
    private string AwardStack(string name, InventoryStackDescription stack, int amount, InventoryStackPresetDescription? preset)
    {
        new InventoryStackReward(stack.Id, null, new SingleAmount(amount), preset?.Stats.ToConstants(), preset?.Flucts.ToConstants())
            .Award(Player, _world);
        _world.WorldEventBus.Sendloot(stack.Id, amount);
        Analytics.SendResourceGained(name, amount, Source, Description.Id, subVia: "");
        return name;
    }

    private string AwardPet(PetPresetDescription preset)
    {
        Player.Pets.Pets.AddPetFromBattlepass(preset.Id, Source, Source);
        return preset.Id;
    }

    private string AwardDna(PetCodexRecordDescription pet, int amount)
    {
        Player.Codex.Pets.AddDna(pet, amount);
        var context = AnalyticsMurvelSpeciesContext.FromDnaGained().UpdateDnaFields(pet, amount, Source, Description.Id, _world);
        Analytics.SendMurvelSpecies(context);
        return pet.Id;
    }

    /// <summary>
    /// Returns the box's id rather than the recipe's, so the spend record in Award names the box;
    /// the recipe's result appears in the record sent here.
    /// </summary>
    private string AwardBlueprint(RecipeDescription recipe)
    {
        Player.Recipes.AddBlueprintPart(recipe);
        var workbench = recipe is { RecipeType: RecipeType.Workbench, ProducedAtWorkbenchBuilding: { } building }
            ? _world.GlobalMap.GetHomeLocation()?.Buildings.GetWorkbenchBuilding(building.SubType)
            : null;
        var rarity = _world.References.InventoryStacks.GetValueOrDefault(recipe.ResultId)?.Rarity ?? Rarity.Unknown;
        // The addition binds tighter than the null fallback: a workbench of tier 0 is sent as 1,
        // and a missing one as 0.
        Analytics.SendRecipeLearned(recipe.ResultId, Description.Id, 1, (int)rarity, workbench?.Description.Tier + 1 ?? 0, 0);
        return Description.Id;
    }

    private void UseUp(int count)
    {
        _inboxItem?.TakeAndApply(count);
        // Boxes from the inbox are done at this point, since they have no cell.
        if (_inventoryCell?.Stack is not { } boxes)
            return;

        Analytics.SendResourceSpend(boxes.Id, Consume, count, Consume, "", "");
        // Opening 2 of 5 leaves a stack of 3; opening all 5 removes the stack, so that none with
        // an amount of 0 stays in the cell.
        if (count < boxes.GetAmount())
            boxes.ChangeAmount(-count);
        else
            _inventoryCell.Remove();
    }
}
