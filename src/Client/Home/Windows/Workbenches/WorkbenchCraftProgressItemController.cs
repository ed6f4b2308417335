/*
 * Shows the state of the first entry in a workbench's queue. Events of production and of workers
 * lead to UpdateView, which sets the icon, the count, the status and the colours, then calls
 * OnUpdate for the bar and the time. OnUpdate moves these two on between events. GetObstacle picks
 * the reason for a standstill, and DescribeShortage puts a lack of ingredients in more exact
 * words.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>What a workbench is making: how many are done, how far the next one is, and how long all will take.</summary>
public sealed class WorkbenchCraftProgressItemController : WorkbenchPart
{
    private const string NoIngredients = "ui_workbench_status_no_ingredients";

    /// <summary>Who has just been put to work comes from its house.</summary>
    private const string WorkerComes = "ui_workbench_status_worker_away";

    [Authored] private Image _icon;
    [Authored] private Text _amount;
    [Authored] private ProgressBar _fillBar;
    [Authored] private Image _progressBackground;
    [Authored] private Text _status;
    [Authored] private Text _timerText;

    /// <summary>Of the bar with its ground, the amount and the time.</summary>
    [Authored] private Color _emptyColor;
    [Authored] private Color _processingColor;
    [Authored] private Color _warningColor;

    /// <summary>
    /// The time last written, so that the text is set only when the number changes.
    /// </summary>
    private int _shownSeconds;

    protected override void OnBind()
    {
        FollowProduction();
        Follow(Building, nameof(BuildingModel.WorkersChanged), (Vector3 _, bool _) => Refresh());
        // Goes to UpdateView and not to Refresh, so a change among the pets doesn't play the craft
        // sound.
        Follow(World.Player.Pets.PetWorkers, nameof(PetWorkersModel.WorkerChanged), (PetModel _) => UpdateView());
    }

    protected override void Refresh()
    {
        if (Regular is { CraftQueue.Count: > 0 })
            Manager.SoundManager.PlaySound("sounds_builder_request_craft");
        UpdateView();
    }

    private void UpdateView()
    {
        if (Regular is not { } workbench)
            return;
        var entry = workbench.GetItem(0);
        _icon.SetSprite(WorkbenchCraftQueueItemController.GetSprite(workbench, 0));
        var done = workbench.GetItemStack(0)?.GetAmount() ?? 0;
        var total = workbench.GetTotalAmount(0, done);
        // With 2 done of 5 this reads 2/5. A single craft needs no count and leaves the text
        // empty, while a repeating queue has no total and shows the infinity sign.
        _amount.Value = workbench.IsAutoRepeatQueue() ? $"{done}/{"ui_workbenches_infinity_sign".ToLocalized()}"
            : total > 1 ? $"{done}/{total}"
            : "";

        var obstacle = entry is null ? "ui_workbench_queue_empty" : GetObstacle(workbench, entry);
        // Nothing is left to make and something lies ready. This must be told apart from a
        // shortage, because GetObstacle reports missing ingredients for any entry with an amount
        // of 0.
        var isDone = entry is { Amount: 0 } && done > 0;
        if (entry is not null && obstacle == NoIngredients && !isDone)
            _status.SetLocalizedText(DescribeShortage(entry));
        else
            _status.SetTerm(isDone ? "ui_workbench_status_done" : obstacle);
        // A worker on the way counts as good news, like work that runs or is finished. Other
        // obstacles get the colour for worse.
        _status.Color = entry is null ? _emptyColor : obstacle is null or WorkerComes || isDone ? ItemColors.Better : ItemColors.Worse;
        // The bar, the amount and the time follow production alone, so they can differ from the
        // status: a craft that waits for hands may still count as producing.
        _fillBar.Color = _amount.Color = _timerText.Color = entry is null ? _emptyColor
            : workbench.IsProducing() ? _processingColor
            : _warningColor;
        _progressBackground.SetColorWithSaveAlpha(_fillBar.Color);
        _timerText.Owner.SetActive(entry is { Amount: > 0 });
        // No real time equals -1, so the OnUpdate below writes the time anew even if the new entry
        // has the same number of seconds as the old one.
        _shownSeconds = -1;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (Regular is not { } workbench || Building is not { } building)
            return;
        // With nothing left to make the bar doesn't move: it is full while output waits to be
        // taken, and empty otherwise.
        if (workbench.GetItem(0) is not { Amount: > 0 } entry)
        {
            _fillBar.Value = workbench.HasOutput() ? 1 : 0;
            return;
        }

        var (whole, left) = (workbench.GetRecipeTime(entry.RecipeId), workbench.CalculateTimeToCraftEnd(0));
        // The bar is at 0 when the whole time is left and at 1 when none is. A recipe that takes
        // no time would divide by zero, so it shows a full bar.
        _fillBar.Value = whole > 0 ? 1 - left / whole : 1;
        if (building.PredictCraftRemainingTime(entry.Amount, whole, left) is var seconds && seconds != _shownSeconds)
            _timerText.SetTimePeriod(_shownSeconds = seconds);
    }

    /// <summary>
    /// A repeating workbench takes from the stores alone: names what is lacking and in which store, since chests may be full of it, or the
    /// store that isn't there yet.
    /// </summary>
    private string DescribeShortage(CraftQueueItemData entry)
    {
        var recipe = World.References.Recipes[entry.RecipeId];
        foreach (var (stackId, amount) in recipe.Ingredients)
        {
            var item = World.References.InventoryStacks[stackId];
            var warehouses = Storage.Warehouses;
            // The need is counted with the entry's own discount, as the full amount could name an
            // ingredient that is in fact sufficient. The first one that falls short is the only
            // one named.
            if (warehouses.GetAmount(item) >= recipe.CalculateAmount(amount, entry.Discount))
                continue;
            var name = item.GetName(World.Player.BattlepassLevel).ToLocalized();
            // The order goes from the general to the particular: no building stores the item, its
            // store has no free space for it, or the store merely lacks it.
            return FindStore(item) is not { } store ? "ui_workbench_status_not_in_store".ToLocalized(name)
                : warehouses.GetFreeSpace(item) == 0 ? "ui_workbench_status_no_store".ToLocalized(store.GetName())
                : "ui_workbench_status_store_lacks".ToLocalized(store.GetName(), name);
        }

        // Reached when the stores hold enough of each ingredient, so that the status still has a
        // text.
        return NoIngredients.ToLocalized();
    }

    /// <summary>
    /// Searches the descriptions of all buildings and not those the player has, so it also finds a
    /// store that isn't built yet.
    /// </summary>
    private WarehouseBuildingDescription? FindStore(InventoryStackDescription item) =>
        World.References.Buildings.Values.OfType<WarehouseBuildingDescription>().FirstOrDefault(store => store.Warehouse.Cells.ContainsKey(item.Id));

    /// <summary>
    /// The first case that fits wins, so the order ranks the reasons: an entry with an amount of 0
    /// on a workbench without power reports the power. The case for workers comes after the one for
    /// production, since it concerns a workbench that counts as producing but has nobody at work.
    /// Null means that nothing is in the way.
    /// </summary>
    private string? GetObstacle(RegularWorkbench workbench, CraftQueueItemData entry) => workbench switch
    {
        { StopReason: WorkbenchStopReason.NoElectricity } => "ui_workbench_warning_no_power_header",
        { IsSwitchedOff: true } => "ui_workbench_status_switched_off",
        _ when entry.Amount == 0 => NoIngredients,
        _ when !workbench.IsProducing() => "ui_workbench_stop_reason_no_free_space",
        { Description.ManualCraft: true, TickTimerWithoutWorkers: false } when Building is { HasWorkWithWorkers: false } =>
            World.Player.Pets.PetWorkers.GetBoundPet(Building) is not null ? WorkerComes
            : workbench.Description.DisablePlayerWork ? "ui_workbench_status_no_worker"
            : "ui_workbench_status_no_hands",
        _ => null,
    };
}
