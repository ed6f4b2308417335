/*
 * A button for taking a pet or returning it, which also supplies the tooltip that explains why it
 * is off. The owner calls Init once and then SetReason whenever the pet or its state changes. The
 * reason is kept, because the tooltip is built from it later, when GetTooltipModel is asked.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Takes a pet along, or returns the one that is. While it can't, its tooltip says why.</summary>
public sealed class TakePetButtonController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Button _button;
    [Authored] private Text _text;

    /// <summary>
    /// Needed to build each tooltip, so Init has to come before GetTooltipModel.
    /// </summary>
    private World _world = null!;
    private TakePetReason _reason;

    public event Action? ButtonClicked;

    public void Init(World world)
    {
        _world = world;
        // Lets the button be selected while it isn't interactable, which is just when the tooltip
        // has something to explain.
        _button.SelectableWhileOff = true;
        Listen(_button, nameof(Button.Clicked), () => ButtonClicked?.Invoke());
    }

    /// <param name="currentSelected">The pet is with the player already.</param>
    public void SetReason(TakePetReason reason, bool currentSelected)
    {
        _reason = reason;
        // The text follows only where the pet is, and not the reason: a pet that is with the
        // player reads "return" even while the button is off.
        _text.Term = currentSelected ? "ui_pet_enclosure_button_return_pet" : "ui_pet_enclosure_button_take_pet";
        // CanTake is the one reason that turns the button on; with any other the click is blocked.
        _button.Interactable = reason == TakePetReason.CanTake;
    }

    /// <summary>
    /// CanTake and Disabled have no case of their own and give null, so there is no explanation for
    /// them. A new reason also ends there until it gets its texts.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _reason switch
    {
        TakePetReason.NoFood => Explain("ui_pet_enclosure_tooltip_no_food_title", "ui_pet_enclosure_tooltip_no_food_desc"),
        TakePetReason.EnclosureOverloaded => Explain("ui_pet_enclosure_tooltip_overflow_title", "ui_pet_enclosure_tooltip_overflow_desc"),
        TakePetReason.PetIsAdapting => Explain("ui_pet_enclosure_tooltip_adapting_title", "ui_pet_enclosure_tooltip_adapting_desc"),
        TakePetReason.PetIsBreeding => Explain("ui_pet_enclosure_tooltip_breeding_title", "ui_pet_enclosure_tooltip_breeding_desc"),
        TakePetReason.TakePetFromBreeding =>
            Explain("ui_pet_enclosure_tooltip_take_from_breeding_title", "ui_pet_enclosure_tooltip_take_from_breeding_desc"),
        TakePetReason.PetIsGrowingUp => Explain("ui_pet_enclosure_tooltip_growing_up_title", "ui_pet_enclosure_tooltip_growing_up_desc"),
        TakePetReason.TooFar =>
            Explain("ui_craft_can_not_craft_need_home_location", "ui_craft_can_not_craft_need_home_location_tooltip"),
        TakePetReason.IsActive =>
            Explain("ui_mounts_breeding_window_tooltip_cant_breed_active_horse_header", "ui_mounts_leave_horse_tooltip_is_active_desc"),
        TakePetReason.NotEmptyInventoryForCurrentPet =>
            Explain("ui_mounts_window_tooltip_horse_inventory_not_empty_title", "ui_mounts_window_tooltip_horse_inventory_not_empty_desc"),
        _ => null,
    };

    private TooltipModel Explain(string titleTerm, string textTerm) => TooltipModel.BuildFromTermText(titleTerm, textTerm, _world);
}
