/*
 * Gets items for the player and keeps gear and bag in order. Obtain picks one source for a missing
 * item, such as the inbox, a recipe, a chest or the field, and is asked again until enough is
 * owned. GearUp chooses equipment and PutOn obtains, fetches and wears it. Gather may need a tool,
 * for which GetTool goes back through PutOn and Obtain; _toolsInTheMaking keeps that circle from
 * closing. PutAway notes in _lacksStores whether the home is short of space, and EnlargeStores
 * acts on it.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Worlds.Story;

/// <content>Getting items, and keeping the bag in order.</content>
public abstract partial class StoryPlayer
{
    /// <summary>
    /// Also the feeder's food, and what Gather falls back on when an objective's filter names no
    /// stack.
    /// </summary>
    protected const string Berry = "mur_consumable_primary_berry_1";

    /// <summary>Whoever goes out for a material brings this many more than are needed, for each tier.</summary>
    private const int Spare = 12;

    /// <summary>
    /// One matching tag is enough for IsWorthKeeping. Stacks without any are the first that
    /// MakeRoom drops, unless they are equipment worth having.
    /// </summary>
    private static readonly string[] KeptTags = ["material", "food", "herb", "medicine", "seed", "egg", "essence", "quest", "catch_ball", "explosive"];

    /// <summary>
    /// Id prefixes without the leading "mur_", which GearUp adds. GearUp also reads their
    /// beginnings: tools and weapons count from level 2, the rest from level 4.
    /// </summary>
    private static readonly string[] GearLines =
        ["backpack_", "tools_axe_", "tools_pickaxe_", "weapon_melee_sword_", "armor_body_", "armor_boots_", "armor_hat_"];

    /// <summary>
    /// Ids that GetTool is working on further up the call stack, so that a tool is never sought in
    /// order to make itself.
    /// </summary>
    private readonly HashSet<string> _toolsInTheMaking = [];
    private bool _lacksStores;

    protected StorageInventories Storage => Home.Builder.StorageInventories;

    protected IInventories Bag => Hero.Inventories;

    /// <summary>
    /// Levels below 20 give 1, level 45 gives 45 / 20 + 1 = 3, and from level 60 on it stays at 4.
    /// </summary>
    protected int Tier => Math.Min(4, Level / 20 + 1);

    private InventoryStackDescription Item(string id) => References.InventoryStacks[id];

    /// <summary>
    /// Includes what the player wears, which is why PutOn takes the PlayerEquip share off again.
    /// </summary>
    protected int Owned(string item) => Storage.StackAmount(item);

    protected int Carried(string item) => Bag.StackAmount(item) + Hero.Equip.StackAmount(item);

    /// <summary>
    /// Each need is wrapped in a function, so its Obtain runs when All calls it and not while the
    /// list is built.
    /// </summary>
    private Move Obtain(IEnumerable<KeyValuePair<string, int>> items) =>
        All(items.Select(need => (Func<Move>)(() => Obtain(need.Key, need.Value))));

    /// <summary>
    /// The amount is a total to own, not an addition: asking for 10 with 7 owned leaves 3 missing.
    /// The order of the checks is the order of preference, and an item that fits none of them is
    /// Locked.
    /// </summary>
    protected Move Obtain(string item, int amount)
    {
        int missing = amount - Owned(item);
        if (missing <= 0)
            return Move.Ready;
        if (Player.ShopInbox.Items.FirstOrDefault(entry => entry.GetStackDescription()?.Id == item) is { } waiting)
        {
            // Room has to be made first, as the entry goes from the inbox into the bag.
            MakeRoom(item);
            TakeFromInbox(waiting);
            return Did($"takes {item} from the inbox");
        }

        if (References.Recipes.TryGetValue(item, out var recipe) && Player.Recipes.CanCraft(recipe))
            return Make(recipe, missing);
        var chest = Home.LootObjects.GetValues()
            .FirstOrDefault(loot => loot.Description.Id.Contains("_chest_") && loot.Inventories.StackAmount(item) > 0);
        // Materials are left to the gathering below, even when a chest at home holds some.
        if (chest is not null && !Item(item).Tags.Contains("material"))
            return OpenChest([chest.Id], ["home"]);
        // The extra saves trips: 5 missing at tier 2 become 5 + 12 * 2 = 29. Nexus seeds are
        // fetched to the exact number.
        if (SourcesOf(item).Count > 0)
            return Gather(item, missing + (item.Contains("nexus_seed") ? 0 : Spare * Tier));
        if (References.Recipes.TryGetValue(item + "_grow", out var crop))
            return Grow(crop);
        if (item.Contains("_milk_"))
            return Breed(References.Buildings["mur_building_workshop_shed_cow_1"]);
        if (item.Contains("_meat_") || item.Contains("primary_egg"))
            return HuntFor(item);
        // The empty list of places makes OpenChest ask the Atlas where such chests stand.
        return item.Contains("_unique_") && !item.Contains("geoblocker") ? OpenChest(SurveyChests(), []) : Move.Locked;
    }

    private List<string> SurveyChests() => [.. References.LootObjects.Keys.Where(id => id.Contains("chest_survey"))];

    /// <summary>
    /// Resources that the Atlas knows no place for are left out, so a non-empty result means that
    /// there is somewhere to go.
    /// </summary>
    private List<ResourceObjectDescription> SourcesOf(string item) =>
        [.. References.ResourceObjects.Values.Where(source => !source.CursedNexus && source.Stacks.Any(yield => yield.Stack.Id == item)
            && Atlas.Instance.PlacesOf(source.Id).Count > 0)];

    /// <summary>Gathers until that many more are in the bag, or the place has no more.</summary>
    private Move Gather(string item, int amount)
    {
        var sources = SourcesOf(item);
        var usable = sources.FindAll(source => HasTool(source.ToolTag));
        // Counts from what is carried now: with 4 on the player and an amount of 6, harvesting
        // stops at 10.
        int goal = Carried(item) + amount;
        var places = Atlas.Instance.PlacesOf(usable.Select(source => source.Id));
        var move = usable.Count == 0 ? Move.Locked : Seek(item, places, Standing, one => one.Position, _ =>
        {
            // Standing is evaluated anew on each pass, so used-up resources drop out, and so do
            // those whose tool has broken meanwhile.
            while (Carried(item) < goal && Nearest(Standing(), one => one.Position) is { } nearest)
                Harvest(nearest, item);
            return Did($"has gathered {item}, {Owned(item)} in all", 0);
        });
        // Ordinal order puts the lowest tag first; null means that no source lacks its tool.
        string? lacking = sources.Select(source => source.ToolTag).Where(tag => !HasTool(tag)).Min(StringComparer.Ordinal);
        // A tool is sought only if gathering itself did not act. If the tool is Locked too, the
        // first result stands.
        return move == Move.Acted || lacking is null ? move : GetTool(lacking) is var tool and not Move.Locked ? tool : move;

        IEnumerable<ResourceObjectModel> Standing() => Location.ResourceObjects.ToList()
            .Where(one => one.Amount > 0 && sources.Contains(one.Description) && HasTool(one.Description.ToolTag));
    }

    /// <summary>
    /// An empty tag means bare hands. Any durability above zero counts here, while IsSound wants
    /// more than 8: a tool with 5 left still harvests, but PutOn replaces it.
    /// </summary>
    protected bool HasTool(string tag) => tag.Length == 0 || Hero.Equip.GetAllStacks().Concat(Bag.GetAllStacks())
        .Any(stack => stack is not DurabilityInventoryStack { Durability: <= 0 } && stack.GetDescription().ToolTags.Contains(tag));

    /// <summary>The best tool for the job, or a simpler one to gather what the best is made of.</summary>
    private Move GetTool(string tag)
    {
        // The tier may rise to the digit that ends the tag, so a tag ending in 3 allows tier 3
        // even to a player of tier 1. LastOrDefault relies on better tools being listed later. The
        // tag must not be empty, which HasTool ensures for Gather.
        var tool = References.InventoryStacks.Values.LastOrDefault(item =>
            item.ToolTags.Contains(tag) && item.Tier <= Math.Max(Tier, tag[^1] - '0') && !_toolsInTheMaking.Contains(item.Id));
        if (tool is null)
            return Move.Locked;

        _toolsInTheMaking.Add(tool.Id);
        try
        {
            return PutOn(tool.Id);
        }
        finally
        {
            // Runs on exceptions too, since an interrupted player starts over and would otherwise
            // find this tool barred.
            _toolsInTheMaking.Remove(tool.Id);
        }
    }

    /// <summary>Wears the best weapon, armour, pack and tools that the home can make without new workshops.</summary>
    private Move GearUp() => All(
        from line in GearLines
        let best = BestAtHand("mur_" + line)
        where best is not null && Level >= (line.StartsWith("tools_") || line.StartsWith("weapon_") ? 2 : 4)
        select Optional(() => Hero.Equip.Cells.First(cell => cell.Check(Item(best.Id))).Stack is { } worn && IsSound(worn)
            && worn.GetDescription().Tier >= Item(best.Id).Tier ? Move.Ready : PutOn(best.Id)));

    /// <summary>
    /// Relies on recipes of a line being listed from simple to good. Recipes whose id differs from
    /// their result are passed over.
    /// </summary>
    private RecipeDescription? BestAtHand(string line) =>
        References.Recipes.Values.LastOrDefault(recipe => recipe.Id.StartsWith(line) && recipe.Id == recipe.ResultId && IsAtHand(recipe));

    protected static bool IsSound(IInventoryStack stack) => stack is not DurabilityInventoryStack { Durability: <= 8 };

    /// <summary>It can be made, ingredients included, with the workbenches and workers that the home has.</summary>
    private bool IsAtHand(RecipeDescription recipe) => Player.Recipes.CanCraft(recipe)
        && (recipe.RecipeType == RecipeType.Simple || (WorkbenchFor(recipe) is { } building
            && (!building.Workbench.Description.DisablePlayerWork || Workers.GetBoundPet(building) is not null)))
        && recipe.Ingredients.Keys.All(item => !References.Recipes.TryGetValue(item, out var part) || IsAtHand(part));

    private Move PutOn(string item, int amount = 1)
    {
        var cell = Hero.Equip.Cells.First(cell => cell.Check(Item(item)));
        if (cell.Stack is { } worn && worn.Id == item && IsSound(worn) && worn.GetAmount() >= amount)
            return Move.Ready;
        // The list is copied first because Discard changes the cells that are being walked.
        foreach (var broken in Bag.Cells.Where(other => other.Stack is { } stack && !IsSound(stack)).ToList())
            Discard(broken);
        int inCell = cell.Stack?.Id == item ? cell.Stack.GetAmount() : 0;
        // A worn-out piece must leave its cell before a new one is sought; a backpack stays on
        // until it is replaced.
        if (inCell > 0 && !IsSound(cell.Stack!) && !Item(item).Tags.Contains("backpack"))
        {
            Discard(cell);
            inCell = 0;
        }

        int stored = Owned(item) - Storage.StackAmount(item, ContainerType.PlayerEquip);
        // With 5 asked for and 2 in the cell, 3 are wanted. The minimum of 1 covers a worn-out
        // backpack, where 1 - 1 would fetch nothing.
        int wanted = Math.Max(1, amount - inCell);
        // Obtain wants a total, so the shortfall is added to what is owned: with 3 owned, 2 of
        // them worn, and 3 wanted, it is asked for 3 + 3 - 1 = 5.
        return Then(stored >= wanted ? Move.Ready : Obtain(item, Owned(item) + wanted - stored), () =>
            Then(Bag.StackAmount(item) >= wanted ? Move.Ready : GoTo("home"), () =>
            {
                MakeRoom(item);
                Fetch(item, wanted);
                return Wear(item) ? Did($"puts on {item}") : throw Stuck($"{item} can't be put on");
            }));
    }

    /// <summary>Brings items to a place, from home if the bag lacks some.</summary>
    private void Carry(IReadOnlyDictionary<string, int> items, string place)
    {
        // One item short is enough for a trip home. PutAway then empties the bag, so all the items
        // are fetched, including those that were there before.
        if (place != "home" && items.Any(item => Carried(item.Key) < item.Value))
        {
            GoTo("home");
            PutAway();
            foreach ((string item, int amount) in items)
                Fetch(item, amount);
        }

        GoTo(place);
    }

    protected bool IsWorthKeeping(InventoryStackDescription item) => KeptTags.Any(item.Tags.Contains)
        || (item.Tags.Contains("equipment_storage") && References.Recipes.ContainsKey(item.Id) && (item.Tier >= Tier || IsBetterThanWorn(item)));

    /// <summary>
    /// An empty or missing cell counts as tier 0, so anything of tier 1 or above beats it.
    /// </summary>
    private bool IsBetterThanWorn(InventoryStackDescription item) =>
        item.Tier > (Hero.Equip.Cells.FirstOrDefault(cell => cell.Check(item))?.Stack?.GetDescription().Tier ?? 0);

    private Move PutAway()
    {
        Stow();
        // Judged right after stowing, when the bag should be nearly empty: of 30 cells, fewer than
        // 20 free ones mean that the stores could not take enough.
        _lacksStores = Bag.EmptyCellsCount() < Bag.CellsCount() * 2 / 3;
        return Move.Ready;
    }

    private Move EnlargeStores()
    {
        if (!_lacksStores || Level < 3)
            return Move.Ready;

        string[] kinds = ["wood", "stone", "cloth", "scrap", "food", "chest", "murequipment", "resourse_unique", "equipment"];
        // Sorted by level across the kinds, so the simple stores of every kind come before the
        // advanced ones of any.
        var stores = from kind in kinds
                     from tier in References.Buildings[$"mur_building_storage_{kind}_1"].UpgradeList
                     where tier.Type != "construction" && LevelOf(tier) <= Level
                     orderby LevelOf(tier)
                     select Optional(() => Build(tier, kind == "chest" ? Math.Min(3, Home.Builder.GetMaxBuildingsCount(References.Buildings["mur_building_storage_chest_1"])) : 1));
        return All(stores);
    }

    /// <summary>Frees two cells of the bag, by dropping what the home has most of.</summary>
    protected void MakeRoom(string keep)
    {
        while (Bag.EmptyCellsCount() < 2)
        {
            // False sorts before true: first what is not worth keeping, then what is below the
            // current tier, then what is owned in the greatest number. The item to keep and
            // undroppable stacks are never chosen.
            var dropped = Bag.GetAllStacks().Where(stack => stack.Id != keep && !stack.GetDescription().CanNotBeDropped)
                .OrderBy(stack => IsWorthKeeping(stack.GetDescription())).ThenBy(stack => stack.GetDescription().Tier >= Tier)
                .ThenByDescending(stack => Owned(stack.Id)).FirstOrDefault() ?? throw Stuck("The bag is full");
            Discard(Bag.Cells.First(cell => cell.Stack == dropped));
        }
    }

    /// <summary>
    /// Empty kinds accept any chest. One whose unlock State is already true is skipped unless a
    /// quest stack is still in it.
    /// </summary>
    private Move OpenChest(IReadOnlyList<string> kinds, List<string> places) => Seek(
        string.Join(' ', kinds), places.Count > 0 ? places : Atlas.Instance.PlacesOf(kinds),
        () => Location.LootObjects.GetValues().Where(chest => chest.CanUse && (chest.Sealed || chest.UnlockModel.CanBeUnlocked(Player))
            && (kinds.Count == 0 || kinds.Contains(chest.Id))
            && (!chest.UnlockModel.State || chest.Inventories.HasStackWithTag("quest"))),
        chest => chest.Position,
        chest =>
        {
            Open(chest);
            return Did($"opens {chest.Id}");
        });

    protected IEnumerable<CharacterModel> GuardsOf(LootObjectModel chest) => Location.Characters.GetValues()
        .Where(one => !one.IsDead && one.AvatarId.Contains("_machine_") && one.Position.IsInRangeXZ(chest.Position, 9));

    /// <summary>Uses an item for the health that it gives.</summary>
    protected Move Consume(string item)
    {
        if (Carried(item) == 0 && GoTo("home") == Move.Ready)
            Fetch(item, 1);
        if (Carried(item) > 0)
            Use(item);
        return Did($"uses {item}", 0);
    }
}
