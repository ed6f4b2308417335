/*
 * Waits for the outcome of taking a finished craft and shows it for the player's character only.
 * The click sounds whatever the result; then comes the gain, or a notice that there is no room.
 * The hands are set to work from the event, and only on success.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Shows the taking of what a workbench has finished.</summary>
[TypeKey<IActionView>("quick_craft_gather")]
public sealed class QuickCraftGatherActionView(GameCharacterController character) : ToolWorkActionView<QuickCraftGatherAction>(character)
{
    protected override void OnInit() => Listen(Action, nameof(Action.OnGathered), OnGathered);

    private void OnGathered(TakeCraftResultReason result, IInventoryStack? stack, int moveAmount, int restAmount)
    {
        if (!Model.IsPlayer)
            return;
        Manager.SoundManager.PlaySound(UiSounds.CraftRecipeClick);
        if (result == TakeCraftResultReason.Ok && stack is not null)
        {
            TellGain(stack, moveAmount, restAmount);
            if (Action.Animate)
                Work(null);
        }
        else if (result == TakeCraftResultReason.NoFreeSpace)
        {
            // A missing stack counts like one that isn't a pet egg and gets the general warning;
            // an egg gets a text of its own, shown as a failure.
            var (term, kind) = stack?.GetDescription().PetEggDescription is null
                ? ("ui_notify_inventory_is_full", BattleUiNotifyHudType.Warning)
                : ("ui_hint_result_no_space", BattleUiNotifyHudType.Fail);
            Battle.BattleUiController.ShowHudNotify(term.ToLocalized(), kind);
        }
    }
}
