/*
 * Lets the player switch automatic repetition on a regular workbench, and shows whether it is
 * possible and running. State is worked out anew from the workbench and the chosen recipe at each
 * use, and Refresh draws the panel from it. Turning the switch on first cuts the craft queue down
 * to its first entry; the workbench is set to repeat only if that succeeds.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>
/// NotAvailable blocks the switch, Idle lets it be used, and Active also runs the progress
/// animation.
/// </summary>
public enum AutoRepeatState
{
    NotAvailable,
    Idle,
    Active,
}

/// <summary>The switch that makes a workbench repeat its first craft for as long as the stores have the ingredients.</summary>
public sealed class AutoRepeatPanelController : WorkbenchPart
{
    [Authored] private ToggleWithGO _toggle;
    [Authored] private SceneObject _inProgressAnimationRoot;
    [Authored] private TooltipProviderController _autoRepeatTooltipController;

    private RecipeDescription? _recipe;

    /// <summary>
    /// The chosen recipe counts only while the queue is empty, and having none chosen gives Idle.
    /// Once something is queued, the queue decides: a producing auto-repeat queue is Active, and
    /// otherwise the first recipe must be able to repeat.
    /// </summary>
    private AutoRepeatState State => Regular switch
    {
        null => AutoRepeatState.NotAvailable,
        { CraftQueue.Count: 0 } => _recipe is { CanAutoRepeat: false } ? AutoRepeatState.NotAvailable : AutoRepeatState.Idle,
        var workbench when workbench.IsProducing() && workbench.IsAutoRepeatQueue() => AutoRepeatState.Active,
        var workbench => workbench.CanAutoRepeatFirstRecipe() ? AutoRepeatState.Idle : AutoRepeatState.NotAvailable,
    };

    public void SetRecipe(RecipeDescription? recipe)
    {
        _recipe = recipe;
        Refresh();
    }

    protected override void OnInit()
    {
        Listen(_toggle, nameof(_toggle.OnValueChanged), OnToggle);
        // Passed as a method, so that the text can follow the state at the time it is asked for.
        _autoRepeatTooltipController.Setup(BuildTooltip);
    }

    protected override void OnBind() => FollowProduction();

    protected override void Refresh()
    {
        // The panel is hidden if there is no regular workbench or none of its recipes can repeat.
        Owner.SetActive(Regular?.Description.Recipes.Any(static recipe => recipe.CanAutoRepeat) == true);
        var state = State;
        // Shows off while repetition isn't available, even if the workbench still has AutoRepeat
        // set.
        _toggle.SetValue(state != AutoRepeatState.NotAvailable && Regular is { AutoRepeat: true });
        _toggle.Toggle.SetBlocked(
            state == AutoRepeatState.NotAvailable ? "ui_workbenches_repeat_button_toolitp_description".ToLocalized() : null);
        _inProgressAnimationRoot.SetActive(state == AutoRepeatState.Active);
    }

    private TooltipModel BuildTooltip() => State == AutoRepeatState.NotAvailable
        ? TooltipModel.BuildFromTermText(
            "ui_workbenches_repeat_button_toolitp_title", "ui_workbenches_repeat_button_toolitp_description", World)
        : TooltipModel.BuildFromText(
            "ui_window_craft_info_autorepeat_header".ToLocalized(), World,
            "ui_window_craft_info_autorepeat_01".ToLocalized(), "ui_window_craft_info_autorepeat_02".ToLocalized());

    private void OnToggle(bool isOn)
    {
        // Switching off leaves the queue alone, as the removal runs only when isOn is true.
        if (Regular is { } workbench && State != AutoRepeatState.NotAvailable)
            workbench.SetAutoRepeat(isOn && TryRemoveExtraQueueItems(workbench));
        // Draws the switch from the model again, which turns it back off if the queue could not be
        // cut down.
        Refresh();
    }

    /// <summary>A repeating queue has one entry, so the others are refunded; false if they can't be.</summary>
    private bool TryRemoveExtraQueueItems(RegularWorkbench workbench)
    {
        var queue = workbench.CraftQueue;
        // A first pass that removes nothing, so that a plain refusal leaves the queue whole. Each
        // check covers the recipe's total from that entry on: with A, B x2, C x1, B x3 the check
        // at index 1 asks for 5 of B. A queue of one entry or none skips both loops.
        for (var i = 1; i < queue.Count; i++)
        {
            var recipeId = queue[i].RecipeId;
            var amount = queue.Skip(i).Where(entry => entry.RecipeId == recipeId).Sum(static entry => entry.Amount);
            if (Refuses(workbench.CheckRemoveFromCraftQueueMultiple(Storage, i, amount)))
                return false;
        }

        // Goes from the back, so that a removal doesn't shift the entries still to come; index 0
        // is the craft that repeats.
        for (var i = queue.Count - 1; i >= 1; i--)
        {
            // Different recipes compete for the same free cells, which the checks above don't see.
            if (i < queue.Count && Refuses(workbench.CheckRemoveFromCraftQueueMultiple(Storage, i, queue[i].Amount)))
                return false;
            workbench.RemoveFromCraftQueue(Storage, i, wholeStack: true);
        }

        return true;
    }
}
