/*
 * Draws a shed's food as a bar with a status line and a timer. Refresh reads the feeder's status
 * once, colours the texts by it, and ends in OnUpdate, which keeps the remaining time current
 * between the shed's events.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>How full a shed's trough is, and how long that lasts.</summary>
public sealed class ShedFeederStatsController : ShedPart
{
    [Authored] private RisingBar _hunger;
    [Authored] private Text _statusText;
    [Authored] private Text _timerText;
    [Authored] private Text? _foodConsumption;
    [Authored] private Text? _percentageText;
    [Authored] private Text _addFoodText;

    /// <summary>
    /// Without this the next amount shown would be queued as a change from the old one.
    /// </summary>
    protected override void OnHide() => _hunger.Reset();

    protected override void Refresh()
    {
        Owner.SetActive(Shed is not null);
        if (Shed is not { } shed)
            return;
        // A round still under way counts even with an empty trough, so the timer can run while the
        // status is already critical.
        var (status, lasts) = (shed.GetFeederStatus(), shed.CheckHasFood() || shed.IsProducing());
        var isFed = status != ShedFeederStatus.Critical;
        _hunger.Show((int)shed.FoodAmount, shed.FeederMaxCapacity, shed.GetFeederPercentage(), status switch
        {
            ShedFeederStatus.Normal => "good",
            ShedFeederStatus.Warning => "warning",
            _ => "danger",
        });
        // The cast cuts the fraction off, so 99.9 reads as 99 and a full 100 appears only when it
        // is reached.
        _percentageText?.SetLocalizedText("ui_weight_percent_format".ToLocalized((int)shed.GetFeederPercentage()));
        _foodConsumption?.SetLocalizedText("ui_amount_per_tick".ToLocalized(shed.ShedHungerPerTick));
        _statusText.Term = lasts ? "ui_farm_feeder_food_left" : "ui_farming_shed_heads_raise_stopped_no_food_tip";
        _statusText.Color = _timerText.Color = isFed ? ItemColors.Special : ItemColors.Worse;
        _addFoodText.Color = _statusText.Color;
        _timerText.Owner.SetActive(lasts);
        OnUpdate();
    }

    protected override void OnUpdate() => _timerText.SetTimePeriod(Shed?.GetTimeToGrowAndFoodEnd() ?? 0);
}
