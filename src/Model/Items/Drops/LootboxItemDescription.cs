/*
 * Describes one entry of a box: what it gives, and the weight and group by which it is drawn. The
 * constructor looks up five optional ids and throws if more than one is set; an entry with none is
 * a blank. The typed properties serve awarding, amounts and looks, while Content holds the same
 * object under its base type for comparison and tooltips.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>One thing that a box can hold: a stack, a preset stack, a pet, a pet's DNA or a part of a blueprint.</summary>
public sealed class LootboxItemDescription
{
    public LootboxItemDescription(RawNode node, References references)
    {
        Weight = node.GetInt("weight");
        Amount = node.GetInt("amount", 1);
        Group = node.GetInt("group");
        Stack = references.InventoryStacks.GetOptional(node, "stack_id");
        StackPreset = references.InventoryStackPresets.GetOptional(node, "inventory_stack_preset_id");
        PetPreset = references.PetsPresets.GetOptional(node, "pet_preset_id");
        CodexPet = (PetCodexRecordDescription?)references.CodexRecords.GetOptional(node, "codex_pet_id");
        Recipe = references.Recipes.GetOptional(node, "recipe_id");
        GlobalMapLocations = references.GlobalMapLocations.GetAll(node, "global_map_location_ids");

        Description?[] contents = [Stack, StackPreset, PetPreset, CodexPet, Recipe];
        int count = contents.Count(content => content is not null);
        if (count > 1)
        {
            throw new InvalidDataException(
                "LootboxItemDescription can only have one type of reward defined: Stack, StackPreset, PetPreset, CodexPet or Recipe. "
                + $"Current count: {count}");
        }

        Content = contents.FirstOrDefault(content => content is not null);
        // Needs Stack and StackPreset to be set already. Without a stack both sides are 0, so DNA
        // of any amount passes; 30 items of a stack with a maximum of 20 do not.
        node.Require(GetStackAmount(out var item) <= (item?.MaxAmount ?? 0), "amount", "a box holds one stack at most");
    }

    public int Weight { get; }
    public int Group { get; }

    /// <summary>Items of a stack, or points of DNA.</summary>
    public int Amount { get; }

    public InventoryStackDescription? Stack { get; }
    public InventoryStackPresetDescription? StackPreset { get; }
    public PetPresetDescription? PetPreset { get; }
    public PetCodexRecordDescription? CodexPet { get; }
    public RecipeDescription? Recipe { get; }

    /// <summary>Where the window says that it can be found.</summary>
    public List<GlobalMapLocationDescription> GlobalMapLocations { get; }

    /// <summary>
    /// Pets, DNA and blueprints go elsewhere than the bag, so they need no empty cell.
    /// </summary>
    public bool NeedPutToInventory => Stack is not null || StackPreset is not null;

    /// <summary>Whichever of the five it is; null for a blank.</summary>
    private Description? Content { get; }

    /// <summary>What goes into the bag, and how many.</summary>
    public int GetStackAmount(out InventoryStackDescription? stackDescription)
    {
        // A preset counts as its underlying stack, so callers can measure room for both in the
        // same way.
        stackDescription = Stack ?? StackPreset?.Stack;
        return stackDescription is null ? 0 : GetAmount();
    }

    /// <summary>
    /// A preset brings its own amount, and the one in the node is ignored. Stacks and DNA use the
    /// node's; the rest count as 1, so a pet with an amount of 5 is still one pet. A blank also
    /// gives 1 here, but 0 in GetStackAmount.
    /// </summary>
    public int GetAmount() => StackPreset?.StackAmount ?? (Stack is not null || CodexPet is not null ? Amount : 1);

    /// <summary>
    /// Amount, weight and group don't matter: 5 and 10 of one stack are the same. A blank is not
    /// the same as anything, even another blank.
    /// </summary>
    public bool IsSame(LootboxItemDescription other) => Content is not null && Content == other.Content;

    public string GetIcon() =>
        (Stack ?? StackPreset?.Stack)?.Sprite
        ?? PetPreset?.PetSkin.GetIcon(PetPreset.Shiny >= 1 || PetPreset.IsPremium)
        ?? Recipe?.Technology?.Icon
        ?? "";

    /// <summary>
    /// The level affects only a plain stack; a preset uses the fixed rarity of its stack. Pets and
    /// DNA share the lookup through their skin, and a blank ends up as Common.
    /// </summary>
    public Rarity GetRarity(int bpLevel) =>
        Stack?.GetRarity(bpLevel)
        ?? StackPreset?.Stack.Rarity
        ?? (PetPreset?.PetSkin ?? CodexPet?.PetSkin)?.GetAvatarView().Rarity
        ?? (Rarity?)Recipe?.Technology?.Rarity
        ?? Rarity.Common;

    /// <summary>
    /// Chosen by the runtime type of Content; a blank is null, matches no type and gets no tooltip.
    /// </summary>
    public ITooltipModel? GetTooltipModel(World world) => Content switch
    {
        InventoryStackDescription item => TooltipModel.BuildFromStackIdAndStats(item.Id, null, null, world),
        InventoryStackPresetDescription preset => TooltipModel.BuildFromStackPreset(preset, world),
        PetPresetDescription pet => PetShopTooltipModelBuilder.Build(world, pet, fromShop: false),
        PetCodexRecordDescription species => new MurvelDnaTooltipModel(species),
        RecipeDescription recipe => TooltipModel.BuildFromRecipe(recipe, recipeLevel: 1, workbench: null, world),
        _ => null,
    };
}
