/*
 * Adds rows for durability, the capacity of backpacks and pocket pet bands, and the power of catch
 * balls, and compares them with what is worn. Durability has two sources: a live
 * DurabilityInventoryStack tells its present wear, while anything else falls back to the maximum
 * that GetStat finds. Broken items are singled out before a comparison, so they get the relation
 * Zero and not the result of comparing numbers. The static helpers work on descriptions alone and
 * need no tooltip.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>Wear, and what backpacks, bands and catch balls hold.</summary>
public sealed partial class TooltipModel
{
    /// <summary>At this share of its durability an item asks for repair.</summary>
    private const double DamagedShare = 0.25;

    /// <summary>
    /// Null when nothing is worn or the worn item has no durability. The comparisons below then set
    /// the value against itself, so the difference is zero.
    /// </summary>
    private DurabilityInventoryStack? WornWithDurability => _equipStack as DurabilityInventoryStack;

    public static bool IsBroken(IInventoryStack? stack) => stack is DurabilityInventoryStack { NormalizedDurability: <= 0 };

    /// <summary>
    /// An item that is no backpack counts as 0 cells, and so does a backpack whose inventory is not
    /// described. That makes the result usable on either side of a comparison.
    /// </summary>
    public static int GetBackpackCellsCount(InventoryStackDescription item, References references) =>
        item.EquipBehaviour is BackpackEquipBehaviour backpack
            ? references.Inventories.GetValueOrDefault(backpack.BackpackInventoryId)?.Cells.Count ?? 0
            : 0;

    public static float GetCatchBallPower(InventoryStackDescription item) =>
        (item.WeaponDescription?.AttackActionDescription as CatchBallWeaponAttackActionDescription)?.CatchPower ?? 0;

    /// <summary>
    /// Being broken is checked first, because 0 against a worn 40 would otherwise come out as an
    /// ordinary lower value.
    /// </summary>
    public TooltipPropertyRelation GetDurabilityStatRelation(DurabilityInventoryStack stack) =>
        IsBroken(stack) ? TooltipPropertyRelation.Zero : GetDurabilityStatRelation(stack.Durability);

    public TooltipPropertyRelation GetDurabilityStatRelation(float durability) =>
        CompareRelation(WornWithDurability?.Durability ?? durability, durability);

    public TooltipPropertyRelation GetMaxDurabilityStatRelation(DurabilityInventoryStack stack) =>
        IsBroken(stack) ? TooltipPropertyRelation.Zero : GetMaxDurabilityStatRelation(stack.MaxDurability);

    public TooltipPropertyRelation GetMaxDurabilityStatRelation(float durability) =>
        CompareRelation(WornWithDurability?.MaxDurability ?? durability, durability);

    /// <summary>
    /// An item counts as repairable when some repair workbench has a recipe that results in it.
    /// </summary>
    private bool CanBeRepaired(IInventoryStack stack) => References.Workbenches.Values.OfType<RepairWorkbenchDescription>()
        .Any(workbench => workbench.Recipes.Any(recipe => recipe.ResultId == stack.Id));

    private void AppendDurabilityProperties()
    {
        if (Stack is DurabilityInventoryStack stack)
        {
            AppendWear(stack);
            return;
        }

        // Without a live stack to ask, a maximum of 0 means there is no durability to tell of.
        float maximum = GetStat(DurabilityInventoryStack.MaxDurabilityStatName, Stack);
        if (maximum == 0)
            return;
        // The rating is calculated from the flucts, so without them the row cannot be decided and
        // is left out.
        if (Flucts is not null && StackDescription?.CalculateRating(Flucts, world) is { SaveBroken: true })
            Items.Add("save_broken");
        // The range is null unless ranges were asked for and the stat has a spread. Its ends are
        // cut to whole numbers, 80.6 to 120.9 becoming 80 to 120, while the comparison uses the
        // uncut maximum.
        if (GetStatRange(DurabilityInventoryStack.MaxDurabilityStatName) is { } range)
        {
            Items.Add(new TooltipProperty(Kinds["durability"], (int)range.Min, 0)
            {
                ValueMax = (int)range.Max,
                Relation = GetDurabilityStatRelation(maximum),
            });
        }
    }

    private void AppendWear(DurabilityInventoryStack stack)
    {
        if (IsBroken(stack))
        {
            string counter = Translate("ui_slash_counter").SafeFormat(stack.Durability, stack.MaxDurability);
            Items.Add(new TooltipProperty(Kinds["durability_broken"], counter) { Relation = TooltipPropertyRelation.Zero });
        }

        if (!stack.ShouldBeRemoved)
            Items.Add("save_broken");
        // A share of exactly 0.25 still gets the hint, 0.26 does not. A broken item passes too and
        // so can have both the counter and the hint. Tier 0 is told as 1.
        if (stack.NormalizedDurability <= DamagedShare && CanBeRepaired(stack))
            Items.Add("repair_hint", Math.Max(stack.Description.Tier, 1));
    }

    private void AppendEquipBehaviourProperties()
    {
        if (StackDescription is not { } item || _skipStatsForRecipeIngredient)
            return;

        if (item.EquipBehaviour is BackpackEquipBehaviour)
            AppendCapacity("backpack_size", other => GetBackpackCellsCount(other, References));
        else if (item.EquipBehaviour is PocketPetBandEquipBehaviour)
            AppendCapacity("pocket_pet_band_size", other => (other.EquipBehaviour as PocketPetBandEquipBehaviour)?.PetCapacity ?? 0);

        // The same function measures this item and the worn one, so a worn item of another kind
        // counts as 0. Besides the row it fills the TooltipStat members, which need
        // SetTooltipProperties and the value together.
        void AppendCapacity(string kind, Func<InventoryStackDescription, int> capacityOf)
        {
            int capacity = capacityOf(item);
            var relation = RelationToEquipped(capacity, worn => capacityOf(worn.GetDescription()));
            SetTooltipProperties(Kinds[kind], relation);
            TooltipStatValue = capacity;
            Items.Add(new TooltipProperty(Kinds[kind], capacity, 0) { Relation = relation });
        }
    }

    private void AppendCatchBallProperties()
    {
        // Needs a live stack; a tooltip built from an id alone gets no power row. The power is
        // shown cut, 12.9 as 12, but compared uncut.
        if (Stack is null || GetCatchBallPower(Stack.GetDescription()) is not (> 0 and var power))
            return;
        Items.Add(new TooltipProperty(Kinds["catch_power"], ((int)power).ToStringLookup())
        {
            Relation = RelationToEquipped(power, worn => GetCatchBallPower(worn.GetDescription())),
        });
    }
}
