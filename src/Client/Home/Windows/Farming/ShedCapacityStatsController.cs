/*
 * Draws a shed's output as a bar, a title, a status line and a timer, and takes the output on a
 * click. Refresh redraws everything from the shed when the storage or a followed shed event
 * reports a change, and ends in OnUpdate, which alone writes the timer. Two layouts share the
 * code, told apart by whether _takeButton is authored; without it the titles, icons, colours and
 * timer go by other rules.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>What a shed has produced, when more comes, and the button that collects it.</summary>
public sealed class ShedCapacityStatsController : ShedPart
{
    [Authored] private RisingBar _stock;
    [Authored] private Image _livestockAmountIcon;
    [Authored] private Text _titleText;

    /// <summary>What the present round adds, and how many of them.</summary>
    [Authored] private Image _reproductionAmountIcon;
    [Authored] private Text _reproductionAmountText;

    [Authored] private Text _statusText;
    [Authored] private Text _timerText;
    [Authored] private Button? _takeButton;
    [Authored] private SceneObject? _takeKey;
    [Authored] private SceneObject? _noSpaceWarningRoot;

    protected override void OnInit() => Listen(_takeButton, nameof(Button.Clicked), Take);

    protected override void OnBind()
    {
        // The base follows the shed alone. The storage is followed too, because the refusal and
        // the warning depend on whether the output fits in it.
        base.OnBind();
        FollowStorage();
    }

    /// <summary>
    /// Forgets the last amount, so the next one shown is set at once and not played as a gain over
    /// what stood here before.
    /// </summary>
    protected override void OnHide() => _stock.Reset();

    protected override void Refresh()
    {
        Owner.SetActive(Shed is not null);
        if (Shed is not { WorkbenchShedView: var view } shed)
            return;
        var isWorking = shed.ShedWorkbenchStatus == ShedWorkbenchStatus.Working;
        _stock.Show(
            shed.OutputAmount, shed.ShedMaxCapacity, shed.GetCapacityPercentage(), isWorking ? "good" : "danger",
            isFull: _takeButton is null && shed.ShedWorkbenchStatus == ShedWorkbenchStatus.NoSpace);
        // The pattern matches only a text with at least one character, so a null or empty icon
        // falls back to the picture of the stack the shed produces.
        _livestockAmountIcon.SetSprite(
            view.LivestockIcon is [_, ..] animal ? animal : World.References.InventoryStacks[shed.ResultStackId].Sprite);
        _titleText.Term = _takeButton is null ? view.LivestockText
            : isWorking ? "ui_farming_shed_meat_production_title"
            : "ui_farming_shed_meat_stop_title";
        _titleText.Color = isWorking || _takeButton is null ? ItemColors.Special : ItemColors.Worse;
        // In the list of workshops there is room for what the animals give; in their own window that has a picture already.
        _reproductionAmountIcon.SetSprite(_takeButton is null ? view.LivestockIncreaseIcon : view.LivestockIcon);
        _reproductionAmountIcon.Owner.SetActive(isWorking);
        _reproductionAmountText.Owner.SetActive(isWorking);
        _reproductionAmountText.Value = $"+{shed.AnimalsGrowing}";
        _statusText.Term = shed.ShedWorkbenchStatus switch
        {
            ShedWorkbenchStatus.Working => "ui_timer_counter_text",
            ShedWorkbenchStatus.NoSpace => view.NoFreeSpaceWarningText,
            _ => "ui_farming_shed_heads_raise_stopped_no_food_tip",
        };
        _statusText.Color = isWorking ? ItemColors.Special : ItemColors.Worse;
        // Without the button the timer stays on even when work has stopped, since OnUpdate then
        // has a dash to put there.
        _timerText.Owner.SetActive(isWorking || _takeButton is null);
        // A null refusal leaves the button unblocked.
        _takeButton?.SetBlocked(GetRefusal(shed)?.ToLocalized());
        _takeKey?.SetActive(shed.HasOutput());
        _noSpaceWarningRoot?.SetActive(shed.HasOutput() && !shed.CanTakeResult(Storage));
        OnUpdate();
    }

    /// <summary>The list of workshops tells no time for a round that no other will follow.</summary>
    protected override void OnUpdate()
    {
        // Both food and a running production are needed for a time here. With no shed at all the
        // other branch runs and writes a period of 0.
        if (_takeButton is null && Shed is not null && !(Shed.CheckHasFood() && Shed.IsProducing()))
            _timerText.Value = "-";
        else
            _timerText.SetTimePeriod(Shed?.GetTimeToFinishCraftQueue() ?? 0);
    }

    /// <summary>
    /// The first reason that holds wins: an empty shed far from home reads as having nothing to
    /// take, not as too far. Null means the output can be taken.
    /// </summary>
    private string? GetRefusal(ShedWorkbench shed) =>
        !shed.HasOutput() ? "ui_workbench_blocked_nothing"
        : !IsNear ? "ui_craft_can_not_craft_need_home_location"
        : shed.CanTakeResult(Storage) ? null
        : "ui_notify_inventory_is_full";

    private void Take() => Shed?.TryTakeResult(Storage);
}
