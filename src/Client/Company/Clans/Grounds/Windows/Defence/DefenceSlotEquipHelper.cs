/*
 * Decides which stacks from the player's backpack may go to a defence post, and sends them there.
 * Gear passes through ProcessDrop and food through CollectFuel; both check the stack, let Ask put
 * the question if one is due, and check again in a confirm method before the builder console gets
 * the order. The two flags remember confirmed gifts for as long as this helper lives.
 */
using System.Globalization;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Client.Company;

/// <summary>
/// What the player can give to the own post, and how. Nothing comes back from there, so the first gift of each kind is asked about,
/// and everything that takes the place of another.
/// </summary>
public sealed class DefenceSlotEquipHelper(GameManager manager, LocationModel location, ClanBuildingModel building, DefenceSlot defenceSlot)
    : IStackValidator
{
    private const string Header = "ui_clan_defence_slot_warning_header";
    private const string NewText = "ui_clan_defence_slot_warning_new_text";
    private const string ChangeText = "ui_clan_defence_slot_warning_change_text";

    private bool _equipAlreadyAskedThisSession;
    private bool _foodAlreadyAskedThisSession;

    public DefenceSlot DefenceSlot => defenceSlot;

    private IInventories Own => manager.RunningPlayer.Character.Inventories;

    private IBuilderConsole Console => manager.WorldManager.GetBuilderConsole(location);

    /// <summary>
    /// Armor suits any post, as &amp;&amp; binds tighter than ||; a weapon needs at least one tag
    /// in common with the post.
    /// </summary>
    public static bool IsEquipmentValid(BuildingDefenceSlotDescription slot, InventoryStackDescription item) =>
        item.IsArmor || item.WeaponDescription is { } weapon && slot.WeaponTags.Any(weapon.Tags.Contains);

    /// <summary>
    /// With no clan the comparison is null == true, so the post counts as not the player's.
    /// </summary>
    public bool IsMyDefenceSlot() => manager.ClanManager.MyClan?.IsHeldByPlayer(defenceSlot) == true;

    /// <summary>
    /// Null passes, so an empty cell is valid even at a post that is not the player's own.
    /// </summary>
    public bool IsStackValid(IInventoryStack? stack) =>
        stack is null || IsMyDefenceSlot() && (IsEquipmentValid(stack) || defenceSlot.Fuel.CheckFuel(stack));

    public bool IsEquipmentValid(IInventoryStack? stack) => stack is null || IsEquipmentValid(defenceSlot.Description, stack.GetDescription());

    public IInventoryCell? FindProperCell(IInventoryStack stack) =>
        defenceSlot.EquipInventories.InventoryParts[0].Cells.FirstOrDefault(cell => cell.Check(stack));

    /// <summary>Gives a stack to the post, as a meal or as a piece of gear.</summary>
    public void Give(IInventoryCell cell)
    {
        if (cell.Stack is not { } stack || !IsStackValid(stack))
            return;
        // Fuel is tested first, so a stack that could be both meal and gear is given as a meal.
        if (defenceSlot.Fuel.CheckFuel(stack))
            CollectFuel(cell);
        else if (FindProperCell(stack) is { } target)
            ProcessDrop(cell, target);
    }

    public void ProcessDrop(IInventoryCell? cellFrom, IInventoryCell cellTo)
    {
        // The source must be in the player's own inventories and the target in the post's, so
        // nothing can be moved back or between two cells of the post.
        if (cellFrom?.Stack is not { } stack || !IsMyDefenceSlot() || !IsEquipmentValid(stack) || !Own.Cells.Contains(cellFrom)
            || !defenceSlot.EquipInventories.Cells.Contains(cellTo) || !Own.CheckDragItemTo(cellFrom, cellTo))
            return;

        Ask(cellTo.IsEmpty(), _equipAlreadyAskedThisSession, () => OnConfirmDrop(cellTo, cellFrom));
    }

    public void CollectFuel(IInventoryCell cell)
    {
        if (manager.ClanBuilderManager.IsWaitingStateSync || cell.Stack is not { } stack || !IsStackValid(stack) || !defenceSlot.Fuel.CheckFuel(stack))
            return;

        // Adding more of the food already there replaces nothing and counts as new, as does any
        // food once the amount is 0. Another food while some is left counts as a change.
        var isNew = defenceSlot.Fuel.GetFuelAmount(manager.TsNow.Now) <= 0 || defenceSlot.Fuel.StackId == stack.Id;
        Ask(isNew, _foodAlreadyAskedThisSession, () => OnConfirmCollectFuel(cell));
    }

    private void Ask(bool isNew, bool wasAsked, Action confirm)
    {
        // Skips the question only for a gift that replaces nothing after an earlier yes; a
        // replacement is asked about each time. If the dialog cannot be had, confirm is not called
        // and nothing is given.
        if (isNew && wasAsked)
            confirm();
        else
            manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowConfirmCancel(Header, isNew ? NewText : ChangeText, confirm);
    }

    /// <summary>The stack may have gone while the player was asked.</summary>
    private void OnConfirmDrop(IInventoryCell cellTo, IInventoryCell cellFrom)
    {
        // The post, too, may have passed to someone else in the meantime, so ownership is checked
        // again.
        if (cellFrom.Stack is not { } stack || !IsMyDefenceSlot() || !IsEquipmentValid(stack))
            return;

        // Set only after a yes, so a cancelled question comes up again. A confirmed replacement
        // sets it as well.
        _equipAlreadyAskedThisSession = true;
        var wear = stack is DurabilityInventoryStack worn
            ? new Dictionary<string, string> { ["durability_in"] = worn.NormalizedDurability.ToString(CultureInfo.InvariantCulture) }
            : null;
        manager.AnalyticsManager.SendResourceSpend(stack.Id, "", stack.GetAmount(), "pvp_doll_equip", "", wear);
        // The stack is already held in a local, so it can still be sent once it has left its cell.
        cellFrom.Remove();
        Console.AddDefenderEquip(building, defenceSlot, stack, cellTo.Id);
    }

    private void OnConfirmCollectFuel(IInventoryCell cell)
    {
        // An emptied cell gets past IsStackValid, as null is valid there; a null from
        // GetFuelFromCell also ends it before anything is sent.
        if (!IsStackValid(cell.Stack) || defenceSlot.Fuel.GetFuelFromCell(cell, manager.TsNow.Now) is not { } taken)
            return;

        _foodAlreadyAskedThisSession = true;
        manager.AnalyticsManager.SendResourceSpend(taken.Id, "", taken.GetAmount(), "fuel", "");
        Console.AddDefenderFuel(building, defenceSlot, taken);
    }
}
