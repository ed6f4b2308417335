/*
 * Carries out the story player's dealings with items and buildings on the test world, from
 * gathering and looting to crafting, placing and upgrading. Where the hero acts, an action is set
 * up first and FinishActions then plays it out, so its result can be read only after that call.
 * Failure shows in different ways: some methods throw through Stuck, others stop quietly or return
 * false. Harvest, Open and Plunder all end in Loot, which decides what is worth taking and when
 * the bag needs room.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Model.Shop;

namespace Murvel.Worlds.Story;

/// <content>Items and buildings.</content>
public sealed partial class ModelStoryPlayer
{
    protected override void Harvest(ResourceObjectModel resource, string item)
    {
        WalkTo(resource.Position);
        // Remembers the loot that lies here already, so that the end picks up only what has
        // appeared during this harvest.
        var before = Test.Location.ResourceObjects.ToList().Where(one => one.Loot is not null).ToList();
        while (resource.Amount > 0 && HasTool(resource.Description.ToolTag) && Location.CheckObjectPlacedToLocation(resource))
        {
            int left = resource.Amount;
            MakeRoom(item);
            Hero.HarvestAction(Test.Location, resource).OnGatherCollect += static _ => { }; // As the figure does: what nobody watches isn't counted.
            FinishActions();
            // A round that takes nothing off would repeat for ever, so an amount of 5 that is
            // still 5 afterwards ends in an exception.
            if (resource.Amount == left)
                throw Stuck($"{resource.Description.Id} doesn't yield");
        }

        foreach (var bag in Test.Location.ResourceObjects.ToList().Where(one => one.Loot is not null).Except(before))
            Loot(bag.Loot!, item);
    }

    /// <summary>
    /// The amount is what the bag should hold in the end: asked for 10 with 3 there, it moves 7;
    /// with 12 there, none.
    /// </summary>
    protected override void Fetch(string item, int amount) =>
        Storage.MoveStackAmount(
            item, Math.Max(0, amount - Test.Bag.StackAmount(item)), ContainerType.Storage | ContainerType.Warehouse, Test.Bag);

    protected override void Open(LootObjectModel chest)
    {
        WalkTo(chest.Position);
        if (chest.Sealed)
        {
            foreach (var guard in GuardsOf(chest).ToList())
                Fight(guard, until: 0);
            chest.SetSealed(false); // As its tree does then.
        }

        Hero.Enqueue(new UnlockLootObjectAction(Hero, chest, Location, chest.UnlockModel, World));
        FinishActions();
        Loot(chest.Inventories);
    }

    protected override void Plunder(CharacterModel prey, string keep)
    {
        // The drop has to be made first, as Loot reads the prey's inventories.
        prey.MakeDrop();
        Loot(prey.Inventories, keep);
    }

    /// <summary>
    /// Eats, mends, rests and raises murvels, as somebody does who has closed a chapter. On the way this player never sits down to a meal, and only catches
    /// grown ones.
    /// </summary>
    public void Refresh()
    {
        foreach (var worn in Hero.Equip.Cells.Select(cell => cell.Stack).OfType<DurabilityInventoryStack>())
            worn.Durability = worn.MaxDurability;
        foreach (var slot in Hero.Digestion.Slots)
        {
            // Takes the highest tier that the slot accepts, up to the player's own, and the lowest
            // rarity on a tie: at tier 3, food of tier 3 beats tier 2, and tier 4 is out. First
            // throws if nothing fits.
            slot.SetFood(References.InventoryStacks.Values.Where(food => food.Tier <= Tier && Hero.Digestion.CanConsumeToSlot(food, slot))
                .OrderByDescending(food => food.Tier).ThenBy(food => food.Rarity).First());
        }

        Test.Advance(1); // A meal raises what the health can be.
        Hero.Stats.Health.FullHeal(notify: false);
        // The highest level goes first and so has first call on the gold that Train spends.
        foreach (var pet in Pets.AllPets.OrderByDescending(static pet => pet.Level))
        {
            pet.CharacterModel.Stats.Health.FullHeal(notify: false); // Nobody learns while wounded.
            Raise(pet, Player.Level - 8);
            if (!pet.IsBoundWithWorkbench)
                Train(pet);
            pet.CharacterModel.Stats.Health.FullHeal(notify: false);
        }
    }

    /// <summary>Spends what play has earned as the lessons show: notes on its kind's rank, half the gold on its own, and essence of its element.</summary>
    private void Train(PetModel pet)
    {
        while (pet.CodexPetModel.CheckRankUp())
            pet.CodexPetModel.RankUp();
        // Checked anew before each rank: with 100 gold a cost of 50 is paid, one of 51 isn't.
        while (pet.CanRankUp() && 2 * Player.Pets.PetsMerge.GetRankUpCost(pet) <= Gold)
            RankUp(pet);
        GiveEssence(pet, Player.Level);
    }

    /// <summary>To that level, or as far as the story lets its kind grow.</summary>
    private void Raise(PetModel pet, int level)
    {
        var kind = pet.CodexPetModel;
        // Runs while the rank caps the pet below the wanted level, and stops early once the pet
        // can't rank up and its kind is at its highest rank or limited.
        while (Player.Pets.PetLeveling.GetMaxLevelForCurrentRank(pet) < level && (pet.CanRankUp() || !(kind.CheckMaxRank() || kind.CheckRankUpLimited())))
        {
            // The kind's capacity is raised before the pet's rank: going from rank 2 to 3 sets it
            // to 3 first.
            kind.SetRankCapacity(pet.Rank + 1);
            Player.Pets.PetsMerge.RankUp(pet, pet.Rank + 1);
        }

        pet.SetPetLevel(level, firstCreation: true);
    }

    protected override void TakeFromInbox(ShopV2InboxItem entry) => entry.TakeAndApply(entry.CalculateAmountToTake(Bag));

    protected override bool Wear(string item) => Hero.EquipItem(item);

    protected override void Use(string item)
    {
        // A worn item is used before one in the bag. If neither holds it, First throws.
        var holder = Hero.Equip.StackAmount(item) > 0 ? Hero.Equip : Bag;
        var cell = holder.Cells.First(cell => cell.Stack?.Id == item);
        new ItemUse(Hero, holder, cell, cell.Stack!).Eat(slot: null, World);
        World.WorldEventBus.SendItemUse(item);
    }

    protected override void Discard(IInventoryCell cell) => Hero.Discard(cell);

    protected override void Stow()
    {
        foreach (var cell in Bag.Cells.Where(cell => cell.Stack is not null).ToList())
        {
            var stack = cell.Stack!;
            // The first true part decides. What isn't worth keeping or sound is dropped unstored;
            // the rest is offered to the warehouse, then to the storage. The cell is cleared after
            // storing too, or the stack would exist twice. If both refuse, it stays in the bag.
            if (!IsWorthKeeping(stack.GetDescription()) || !IsSound(stack)
                || Storage.AddOutput(stack, ContainerType.Warehouse) || Storage.AddOutput(stack, ContainerType.Storage))
                cell.Remove();
        }
    }

    protected override void MakeByHand(RecipeDescription recipe)
    {
        if (new CraftRules(World, Home, null, recipe).Craft() is { } refusal)
            throw Stuck($"{recipe.Id} can't be made: {refusal}");
    }

    protected override void Order(WorkbenchBuildingModel building, RecipeDescription recipe, int count)
    {
        var rules = new CraftRules(World, Home, building, recipe);
        // The condition itself does the crafting and ends at the first refusal without an error:
        // of 5 asked for, a refusal at the third leaves 2 ordered.
        for (int i = 0; i < count && rules.Craft() is null; i++)
            continue;
    }

    protected override void WorkAt(WorkbenchBuildingModel building)
    {
        Hero.ManualCraftAction(Home, building);
        FinishActions();
    }

    /// <summary>
    /// Fields and sheds hand their yield straight to the storage, while at other workbenches the
    /// hero gathers it.
    /// </summary>
    protected override bool Empty(WorkbenchBuildingModel building) => building.Workbench switch
    {
        FieldWorkbench field => field.TryCollectToInventory(Storage),
        ShedWorkbench shed => shed.TryTakeResult(Storage),
        _ => TakeOutput(building),
    };

    protected override void Sow(FieldWorkbench field, RecipeDescription crop, int count)
    {
        for (int i = 0; i < count; i++)
            field.AddToCraftQueue(Storage, crop.Id);
    }

    /// <summary>
    /// First throws if no recipe of the shed has this food as its result.
    /// </summary>
    protected override void Feed(ShedWorkbench shed, string food, int amount) =>
        shed.AddFood(Home, shed.Description.Recipes.First(recipe => recipe.ResultId == food), amount);

    protected override void Place(BuildingDescription root, Vector3 near)
    {
        // The nearest free cell serves only when none with a lane around it is found.
        if (FindPlaceWithLanes(root, near) is not { } cell)
        {
            Test.Builder.Grid.TryGetFirstBuilderAllowanceObject(out var area);
            Test.Builder.Grid.BattleApi.FindNearestFreeCoords(new Vector2(area?.Size ?? 0), root, Home, near, out cell);
        }

        // Covers both ways of finding a cell, since the fallback's result hasn't been checked
        // before.
        if (Test.Builder.CheckFinishBuilding(root, 0, cell) is var answer and not CheckBuilding.Ok)
            throw Stuck($"{root.Id} can't be built: {answer}");
        Test.Console.BuildBuilding(cell, 0, root, allowPayFromInbox: false);
    }

    /// <summary>Whoever goes on from here should reach everything, so there is a way around each building as long as there is room.</summary>
    private BuilderGridPosition? FindPlaceWithLanes(BuildingDescription root, Vector3 near)
    {
        const int reach = 13;
        var (start, grid) = (Home.Description.GetBuilderGridPosition(near), Test.Builder.Grid);
        // Covers 27 by 27 cells, nearest first by squared distance: a shift of (1, 1) counts 2 and
        // comes before (2, 0), which counts 4.
        var cells = from x in Enumerable.Range(-reach, 2 * reach + 1)
                    from z in Enumerable.Range(-reach, 2 * reach + 1)
                    orderby x * x + z * z
                    select start.Shift(x, z);
        foreach (var cell in cells)
        {
            if (grid.IsRectFree(BuilderGridModel.Layer.Placement, BuilderGridRect.Footprint(root, cell, 0).Grow(1))
                && Test.Builder.CheckFinishBuilding(root, 0, cell) == CheckBuilding.Ok)
                return cell;
        }

        return null;
    }

    protected override void Raise(BuildingModel scaffold)
    {
        WalkTo(scaffold.Position);
        Hero.ManualConstructionAction(Location, scaffold);
        FinishActions();
        Spend(2);
        // The second action is only for a scaffold that the location still lists after the first
        // one.
        if (Location.Buildings.Values.Contains(scaffold))
        {
            Hero.UpgradeBuildingAction(Location, scaffold);
            FinishActions();
        }
    }

    protected override void Upgrade(BuildingModel building)
    {
        WalkTo(building.Position);
        // The materials are brought from the storages before the upgrade is set up.
        new CollectionSupply(new LocalBuilderConsole(Location, World), building, null, World).BringAll(Location.Builder.StorageInventories);
        Hero.UpgradeBuildingAction(Location, building);
        FinishActions();
    }

    private bool TakeOutput(WorkbenchBuildingModel building)
    {
        var outcome = default(TakeCraftResultReason?);
        // The handler is attached before FinishActions plays the action. If it is never called,
        // the outcome stays null, which isn't Ok, so the answer is false.
        Hero.QuickCraftGatherAction(building).OnGathered += (reason, _, _, _) => outcome = reason;
        FinishActions();
        return outcome == TakeCraftResultReason.Ok;
    }

    private void Loot(IInventories from, string keep = "")
    {
        var cells = from.Cells.Where(cell => cell.Stack?.GetDescription() is { } item
            && (IsWorthKeeping(item) || HoldsDonuts(item) || item.Id.Contains("pistol_1"))).ToList();
        foreach (var cell in cells)
        {
            // Room is made for the wanted item, for unique ones and, below level 5, for whatever
            // is taken. Other loot has to do with the room there is.
            if (cell.Stack!.Id == keep || Level < 5 || cell.Stack.GetDescription().Tags.Contains("unique"))
                MakeRoom(keep);
            // One action per cell, played out before the next, so that MakeRoom meets the bag as
            // it then is.
            Hero.Enqueue(new QuickLootAction(Hero, null, Hero.Position, [cell], animate: false, World));
            FinishActions();
        }
    }
}
