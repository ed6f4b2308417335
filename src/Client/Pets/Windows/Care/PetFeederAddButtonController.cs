/*
 * Turns the feeder's answer into the button's blocked state: CanAdd gives null, which leaves it
 * unblocked, and other values give a text. NoHungerStat, NoRecipe and a missing reason share the
 * request to choose a food.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Puts food into the feeder. While it can't, its tooltip says why.</summary>
public sealed class PetFeederAddButtonController : ControllerBase
{
    /// <summary>
    /// Callers subscribe to its clicks and SetReason blocks it, so the component has to be present.
    /// </summary>
    public Button Button => Get<Button>()!;

    /// <param name="reason">None without a feeder.</param>
    public void SetReason(AddPetFoodReason? reason) => Button.SetBlocked(reason switch
    {
        AddPetFoodReason.CanAdd => null,
        AddPetFoodReason.FeederIsFull => BlockedReasons.Join("ui_pet_feeder_tooltip_full_title", "ui_pet_feeder_tooltip_full_desc"),
        AddPetFoodReason.NoItemsToFeed =>
            BlockedReasons.Join("ui_pet_feeder_tooltip_no_items_title", "ui_pet_feeder_tooltip_no_items_desc"),
        AddPetFoodReason.TooFar =>
            BlockedReasons.Join("ui_craft_can_not_craft_need_home_location", "ui_craft_can_not_craft_need_home_location_tooltip"),
        _ => "ui_pet_feeder_choose_food".ToLocalized(),
    });
}
