/*
 * Runs the shed's part of the craft window: it feeds the selected recipe to the trough and tells
 * why that is refused. SetRecipe stores the choice and Refresh derives the state of the buttons
 * from it, the shed and the location. The feeder and capacity controllers are handed over as Parts
 * and draw their own figures. Refresh also runs on changes of the storage or the shed and after a
 * completed payment.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A shed's side of the craft window: its trough, which takes the selected food, and its stock.</summary>
public sealed class ShedPanelController : WorkbenchPanelControllerBase
{
    private const string FarmWorkbenchSubType = "brk2_building_production_farm";

    /// <summary>What the animals give.</summary>
    [Authored] private Image _shedAnimalIcon;

    [Authored] private ShedFeederStatsController _feederStatsController;
    [Authored] private ShedCapacityStatsController _capacityStatsController;
    [Authored] private Button _addButton;
    [Authored] private Button _add20Button;

    /// <summary>The main key, without a cap. It takes what the animals have given, if there is any.</summary>
    [Authored] private SceneObject _mainKey;
    [Authored] private InAppPayButtonFeeder _inAppPayButtonFeeder;
    [Authored] private Button _goToFarmButton;

    private RecipeDescription? _recipe;

    protected override WorkbenchPart?[] Parts => [_feederStatsController, _capacityStatsController];

    private ShedWorkbench? Shed => Building?.Workbench as ShedWorkbench;

    /// <summary>
    /// Looked up anew at each read, so it reflects the buildings the location has at that moment,
    /// and is null when there is no such farm.
    /// </summary>
    private WorkbenchBuildingModel? Farm => Location.Buildings.GetWorkbenchBuilding(FarmWorkbenchSubType);

    public override void SetRecipe(RecipeDescription? recipe)
    {
        _recipe = recipe;
        Refresh();
    }

    protected override void OnInit()
    {
        Listen(_addButton, nameof(Button.Clicked), () => TryAdd(1));
        Listen(_add20Button, nameof(Button.Clicked), () => TryAdd(20));
        // The farm and the location are read at the click, not when the listener is set up.
        Listen(_goToFarmButton, nameof(Button.Clicked), () => Manager.OpenWorkbench(Farm, Location));
        // The pay button gets its manager here, before Refresh makes it an offer.
        _inAppPayButtonFeeder.Init(Manager);
        Listen(_inAppPayButtonFeeder, nameof(InAppPayButtonFeeder.PaymentCompleted), Refresh);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _inAppPayButtonFeeder.Hide();
    }

    protected override void OnBind()
    {
        // Food is checked against what the player holds, so a change in the storage can alter the
        // refusal as much as one in the shed.
        FollowStorage();
        Follow(Shed, nameof(ShedWorkbench.FeederUpdated), Refresh);
        Follow(Shed, nameof(ShedWorkbench.Changed), (BaseWorkbench _) => Refresh());
    }

    protected override void Refresh()
    {
        base.Refresh();
        _shedAnimalIcon.SetSprite(Shed is { } shed ? World.References.InventoryStacks[shed.ResultStackId].Sprite : null);
        // Asked for a single unit, and the answer serves both buttons, so the button for 20 is not
        // blocked just because fewer than 20 can be added. It is null when the building has no
        // shed.
        var reason = Shed?.CanAddFood(Location, _recipe, 1).Reason;
        // Null unblocks the buttons. Reasons without a case of their own, and a missing shed, end
        // in the general tip.
        var refusal = reason switch
        {
            AddShedFoodReason.CanAdd => null,
            AddShedFoodReason.FeederIsFull => BlockedReasons.Join("ui_pet_feeder_tooltip_full_title", "ui_pet_feeder_tooltip_full_desc"),
            AddShedFoodReason.NoItemsToFeed =>
                BlockedReasons.Join("ui_pet_feeder_tooltip_no_items_title", "ui_pet_feeder_tooltip_no_items_desc"),
            AddShedFoodReason.TooFar =>
                BlockedReasons.Join("ui_craft_can_not_craft_need_home_location", "ui_craft_can_not_craft_need_home_location_tooltip"),
            _ => "ui_farming_shed_add_food_tip".ToLocalized(),
        };
        _addButton.SetBlocked(refusal);
        _add20Button.SetBlocked(refusal);
        // Comparing with true keeps the key shown when there is no shed, and hides it only while
        // there is output to take.
        _mainKey.SetActive(Shed?.HasOutput() != true);
        _goToFarmButton.Owner.SetActive(Farm is { } farm && !farm.Workbench.IsDisabled());
        // The recipe is passed on only when food is lacking; otherwise null goes in. When an offer
        // is made it takes the place of both add buttons, so the two are never shown together with
        // it.
        var isOffered = _inAppPayButtonFeeder.TryOffer(Building, reason == AddShedFoodReason.NoItemsToFeed ? _recipe : null);
        _addButton.Owner.SetActive(!isOffered);
        _add20Button.Owner.SetActive(!isOffered);
    }

    private void TryAdd(int amount)
    {
        // With no recipe chosen a click does nothing.
        if (_recipe is not null)
            Shed?.AddFood(Location, _recipe, amount);
    }
}
