/*
 * Redraws the panel from the first order of a regular workbench whenever UpdateView is called.
 * ShowRecipe sets the icon and the amount, ShowTime the bar and the time, and UpdateView the
 * colours and the reason for a halt. Icon and amount remember what they last showed and skip equal
 * values, while the rest is set each time. The order may be null, or have nothing left to make
 * while its output still waits, so each step allows for both.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>A workbench's first order: what it makes, how many are done, how long the rest takes, and why it stands still.</summary>
public sealed class CraftProgressPanelController : WorkbenchHudPanel
{
    [Authored] private Image _progressBackground;
    [Authored] private Color _progressBackgroundColorActive;
    [Authored] private Color _progressBackgroundColorCompleted;
    [Authored] private Color _timerColorActive;
    [Authored] private Color _timerColorInactive;
    [Authored] private Image _timerBackground;
    [Authored] private Color _timerBackgroundColorActive;
    [Authored] private Color _timerBackgroundColorInactive;
    [Authored] private Image _timerBackgroundFrame;
    [Authored] private Color _timerBackgroundFrameColorActive;
    [Authored] private Color _timerBackgroundFrameColorInactive;
    [Authored] private Image _icon;
    [Authored] private Image _pauseWorkbenchIcon;
    [Authored] private Sprite _electricityIcon;
    [Authored] private Sprite _noWorkerIcon;
    [Authored] private SceneObject _completedSign;
    [Authored] private Text _amount;
    [Authored] private Image _craftProgressBar;
    [Authored] private Text _timeText;

    private string? _shownSprite;
    private (int Done, int? Total)? _shownAmounts;

    public override void UpdateView(WorkbenchBuildingModel building, BattleController battle)
    {
        if (building.Workbench is not RegularWorkbench workbench)
            return;
        var order = workbench.GetItem(0);
        // Completed means that nothing is left to make and something waits in the output. The
        // pattern takes in a null order too, so leftover output without an order counts, though
        // the sign below stays off for it.
        var isCompleted = order is not { Amount: > 0 } && workbench.HasOutput();
        ShowRecipe(workbench, order, battle.World.References);
        ShowTime(workbench, order);
        _completedSign.SetActive(isCompleted && order is not null);
        _amount.Owner.SetActive(order is not null && !isCompleted);
        _progressBackground.Color = isCompleted ? _progressBackgroundColorCompleted : _progressBackgroundColorActive;

        var isWorking = (building.HasWorkWithWorkers || workbench.TickTimerWithoutWorkers)
            && workbench.StopReason == WorkbenchStopReason.None;
        // Completed work keeps the active colours even with nobody at the bench, but a bench that
        // is switched off loses them in either case.
        var isActive = (isCompleted || isWorking) && !workbench.IsSwitchedOff;
        _timeText.Color = _craftProgressBar.Color = isActive ? _timerColorActive : _timerColorInactive;
        _timerBackground.Color = isActive ? _timerBackgroundColorActive : _timerBackgroundColorInactive;
        _timerBackgroundFrame.Color = isActive ? _timerBackgroundFrameColorActive : _timerBackgroundFrameColorInactive;
        // Missing electricity goes before a missing worker. Null means that neither applies, and
        // the icon is hidden then.
        _pauseWorkbenchIcon.Sprite = workbench.StopReason == WorkbenchStopReason.NoElectricity ? _electricityIcon
            : workbench.HasAnyWorkerWithRequiredSkill(battle.World) ? null
            : _noWorkerIcon;
        _pauseWorkbenchIcon.Owner.SetActive(_pauseWorkbenchIcon.Sprite is not null);
    }

    /// <summary>
    /// A recipe can result in an item or a building. Items are tried first, and an id found in
    /// neither table gives null instead of an exception.
    /// </summary>
    private static string? SpriteOf(string resultId, References references) =>
        references.InventoryStacks.TryGetValue(resultId, out var item) ? item.Sprite
        : references.Buildings.TryGetValue(resultId, out var building) ? building.View.Sprite
        : null;

    private void ShowRecipe(RegularWorkbench workbench, CraftQueueItemData? order, References references)
    {
        var stack = order is null ? null : workbench.GetItemStack(0);
        // The fallback after ?? belongs to the last branch, so no recipe is looked up without an
        // order.
        var sprite = order is null ? null : stack?.GetDescription().Sprite
            ?? SpriteOf(references.Recipes[order.RecipeId!].ResultId, references);
        // Null goes through even if it was the last value: _shownSprite starts as null, and the
        // picture from the template would stay otherwise.
        if (sprite != _shownSprite || sprite is null)
            _icon.ShowSprite(_shownSprite = sprite);
        var done = stack?.GetAmount() ?? 0;
        (int, int? Total) amounts = (done, order is null || workbench.IsAutoRepeatQueue() ? null : workbench.GetTotalAmount(0, done));
        // Tuples compare by value, so (2, 5) after (2, 5) leaves the text alone. The field starts
        // as null, which equals no pair, so the first call gets through.
        if (amounts == _shownAmounts)
            return;
        _shownAmounts = amounts;
        // There is no total for a queue that repeats itself, and the infinity sign takes its
        // place. An absent order lands there as well, but UpdateView hides the text then.
        if (amounts.Total is { } total)
            _amount.ShowFraction(done, total);
        else
            _amount.SetLocalizedText($"{done}/{"ui_workbenches_infinity_sign".ToLocalized()}");
    }

    private void ShowTime(RegularWorkbench workbench, CraftQueueItemData? order)
    {
        // An order with nothing left to make counts as zero time, which also empties the bar and
        // the remaining time.
        var (recipeTime, timeToEnd) = order is { Amount: > 0 }
            ? (workbench.GetRecipeTime(order.RecipeId), workbench.CalculateTimeToCraftEnd(0))
            : (0, 0);
        // A recipe time above zero proves that the pattern above matched, so the order can't be
        // null here.
        var remaining = recipeTime > 0 ? workbench.Building.PredictCraftRemainingTime(order!.Amount, recipeTime, timeToEnd) : 0;
        var isFull = workbench.IsFull();
        // With a recipe time of 60 and 15 to go, the bar stands at 1 - 15 / 60 = 0.75. The test
        // keeps zero out of the division, and the clamp holds the bar in range if the time to the
        // end exceeds the recipe time.
        _craftProgressBar.FillAmount = recipeTime > 0 ? Math.Clamp(1 - timeToEnd / recipeTime, 0, 1) : 0;
        // A full bench shows its notice in place of the time, even when nothing remains to be
        // made.
        _timeText.Owner.SetActive(isFull || remaining > 0);
        if (isFull)
            _timeText.SetLocalizedText("ui_workbench_marker_full".ToLocalized());
        else
            _timeText.SetTimePeriod(remaining);
    }
}
