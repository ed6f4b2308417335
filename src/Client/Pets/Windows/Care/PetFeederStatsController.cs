/*
 * Shows the feeder's level, status and consumption, and animates a rise in food. Refresh runs on
 * added food and on a change of VIP status: it sets the target in _percentageFill and rewrites the
 * texts. OnUpdate then moves the bars towards that target frame by frame and fades the label of
 * what was added. _previousFood ties the two together, since only a rise above it is animated;
 * other changes set the bars at once.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Pets;

/// <summary>How full the feeder is and who eats from it. What is added runs into the bar.</summary>
public sealed class PetFeederStatsController : WorkbenchPart
{
    /// <summary>Of the bar, in a second.</summary>
    private const float FillSpeed = 0.5f;

    /// <summary>Alpha in a second. What was added fades to the last value, at which it waits for the bars.</summary>
    private const float AppearSpeed = 3, VanishSpeed = 0.75f, WaitingAlpha = 0.3f;

    [Authored] private Text _statusText;
    [Authored] private Text _hintText;
    [Authored] private Image _statusBackground;
    [Authored] private DescriptionItemController _foodAmount;
    [Authored] private DescriptionItemController _foodConsumption;
    [Authored] private DescriptionItemController _petsWorkersQuantity;
    [Authored] private Text _percentageText;
    [Authored] private Image _foodIcon;
    [Authored] private ProgressBar _fillBar;
    [Authored] private ProgressBar _increaseBar;
    [Authored] private Text _increaseText;
    [Authored] private Text _increaseStatText;
    [Authored] private CanvasGroup _increase;
    [Authored] private Color _defaultTextColor;
    [Authored] private Color _defaultBackgroundColor;
    [Authored] private Color _emptyBackgroundColor;
    [Authored] private Color _redColor;
    [Authored] private Color _yellowColor;
    [Authored] private Color _greenColor;

    /// <summary>
    /// The level both bars head for, at most 1.
    /// </summary>
    private float _percentageFill;
    /// <summary>
    /// Null before the first level and after hiding, so a newly shown panel starts at the current
    /// level without animation.
    /// </summary>
    private double? _previousFood;
    private bool _isAppearing;

    private PetsSystem Pets => World.Player.Pets;

    protected override void OnBind()
    {
        Follow(Pets.Pets, nameof(PetsModel.FoodAmountAdded), Refresh);
        Follow(World.Player.Vips.Global, nameof(VipModel.OnActiveChanged), Refresh);
    }

    protected override void OnHide() => _previousFood = null;

    protected override void OnUpdate()
    {
        // The increase bar runs ahead and the fill bar follows once it has arrived. At 0.5 a
        // second, a rise from 0.2 to 0.6 takes 0.8 seconds for each bar, 1.6 in all.
        var bar = _increaseBar.Value < _percentageFill ? _increaseBar : _fillBar;
        var isFilling = bar.Value < _percentageFill;
        if (isFilling)
            bar.Value = Math.Min(_percentageFill, bar.Value + FillSpeed * Stage.Time.RealDelta);
        FadeIncrease(Stage.Time.RealDelta, isFilling);
    }

    protected override void Refresh()
    {
        if (Regular is not PetFeederWorkbench feeder)
            return;

        var (food, status, icons) = (Pets.Pets.FoodAmount, feeder.GetFeederStatus(), World.References.PetsCommonViews);
        (var icon, _fillBar.Color) = status switch
        {
            PetFeederStatus.Critical => (icons.LowIcon, _redColor),
            PetFeederStatus.Warning => (icons.MediumIcon, _yellowColor),
            _ => (icons.FullIcon, _greenColor),
        };
        _foodIcon.SetSprite(icon);
        ShowLevel(food, feeder.GetMaxFoodAmount());
        ShowRows(feeder, (int)food);

        // A total hunger below 1 a day counts as nobody eating, and that text takes precedence
        // over the one for an empty feeder.
        var nobodyEats = Pets.PetWorkers.GetPetsHungerPerDayView < 1;
        _statusText.Term =
            nobodyEats ? "ui_pet_feeder_enclosure_is_empty" : food <= 0 ? "ui_pet_feeder_no_food" : "ui_pet_feeder_food_left";
        _statusText.Color = _hintText.Color = nobodyEats || status == PetFeederStatus.Critical ? _redColor : _defaultTextColor;
        // An empty feeder gets its own background only when somebody would eat from it.
        _statusBackground.Color = food <= 0 && !nobodyEats ? _emptyBackgroundColor : _defaultBackgroundColor;
    }

    private void ShowLevel(double food, int maximum)
    {
        // The bar stops at 1 if there is more food than the maximum, while the percentage text
        // isn't capped.
        _percentageFill = (float)Math.Min(1, food / maximum);
        _percentageText.SetLocalizedText("ui_weight_percent_format".ToLocalized((int)(food * 100 / maximum)));
        // The first level, a fall or an unchanged amount skips the animation. A VIP change alters
        // the maximum but not the food, so it also lands here.
        if (_previousFood is not { } before || food <= before)
        {
            _fillBar.Value = _increaseBar.Value = _percentageFill;
            (_increase.Alpha, _isAppearing) = (0, false);
        }
        else if (_increase.Alpha == 0)
        {
            // From 100 to 150 food with a maximum of 200, this shows a rise of 25.00 percent. The
            // label is written only when the last one has faded out completely.
            _increaseText.SetLocalizedText("ui_item_stats_plus_percent_format".ToLocalized($"{100 * (food - before) / maximum:F}"));
            // Both amounts are cut to whole numbers before subtracting, as the displayed amount
            // is: 10.6 to 12.2 gives +2.
            _increaseStatText.ShowNumber((int)food - (int)before, "+");
            _isAppearing = true;
        }
        // Stored last, because the comparison above needs the old amount.
        _previousFood = food;
    }

    /// <summary>
    /// Alpha climbs to 1 in about a third of a second, then falls to 0.3 in a little under one.
    /// There it holds while a bar is still moving, and drops to 0 when both have arrived.
    /// </summary>
    private void FadeIncrease(float delta, bool isFilling)
    {
        if (_isAppearing)
            _increase.Alpha = Math.Min(1, _increase.Alpha + AppearSpeed * delta);
        else if (_increase.Alpha > WaitingAlpha)
            _increase.Alpha = Math.Max(WaitingAlpha, _increase.Alpha - VanishSpeed * delta);
        else if (!isFilling)
            _increase.Alpha = 0;
        // Reaching full alpha ends the rise, so the next frame starts the fade.
        _isAppearing &= _increase.Alpha < 1;
    }

    private void ShowRows(PetFeederWorkbench feeder, int food)
    {
        var (kinds, vip, workers) = (World.References.PetsCommon.PetsStats, World.Player.Vips.Global, Pets.PetWorkers);
        // An active VIP colours the maximum green.
        var maximum =
            vip.IsActive ? TooltipProperty.ColorizeGreenFormat.SafeFormat(feeder.GetMaxFoodAmount()) : $"{feeder.GetMaxFoodAmount()}";
        var consumption = Row(kinds.PetsFoodConsumptionProperty, "ui_amount_per_day".ToLocalized(workers.GetPetsHungerPerDayView));
        var eaters = Row(
            kinds.PetsWorkersQuantityProperty, "ui_slash_counter".ToLocalized(workers.WorkersList.Count, workers.GetAvailableSlotsCount()));
        var amount = Row(kinds.PetsFoodAmountProperty, "ui_slash_counter".ToLocalized(food, maximum));
        _foodAmount.SetupSimple(amount, isDiffMode: false, colorized: false);
        _foodConsumption.SetupSimple(consumption, isDiffMode: false, colorized: false);
        _petsWorkersQuantity.SetupSimple(eaters, isDiffMode: false, colorized: false);

        TooltipPropertyList plain = new(World), bonus = new(World);
        // The plain side of the tooltip uses the maximum from the building's description, whereas
        // the row above uses the feeder's current one.
        var plainAmount = "ui_slash_counter".ToLocalized(food, feeder.Description.MaxFood);
        plain.Values.AddRange([Row(kinds.PetsFoodAmountProperty, plainAmount), consumption, eaters]);
        // Without feeder data in the VIP description the multiplier is 1, which means no bonus.
        bonus.Add(kinds.PetsFoodAmountVipProperty.Id, vip.Description.Feeder?.CapacityMultiplier ?? 1);
        _foodAmount.SetVipTooltip(Manager, new VipTooltipModel("pet_feeder", plain, bonus, World));
    }

    private TooltipProperty Row(TooltipPropertyDescription kind, string value)
    {
        var row = new TooltipProperty(kind, value);
        row.SetWorld(World);
        return row;
    }
}
