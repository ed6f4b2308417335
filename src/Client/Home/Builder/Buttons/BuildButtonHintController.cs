/*
 * Shows or hides one text according to a check result. Show compares the new result with the one
 * kept in CheckType and writes the text only when it differs. A well level that is too low gets a
 * text with a number worked out from the location's fields, the other results a fixed term.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Says at the buttons why a building can't be built, moved or removed.</summary>
public sealed class BuildButtonHintController : BattleHudPart
{
    [Authored] private Text _text;

    [NotAuthored]
    public CheckBuilding CheckType { get; private set; }

    public void Show(CheckBuilding check)
    {
        // Set before the early return, so visibility follows the result even when it repeats.
        SetWanted(check != CheckBuilding.Ok);
        if (check == CheckType)
            return;
        CheckType = check;
        if (check == CheckBuilding.WellLevelTooLow)
            _text.SetLocalizedText(GetWellLevelRequirementStr());
        else
            _text.Term = GetNotify(check);
    }

    private static string GetNotify(CheckBuilding check) => check switch
    {
        CheckBuilding.BlockedByBuilding => "ui_destroy_foundament_button_block",
        CheckBuilding.FreeZone => "ui_build_button_inside_free_zone",
        CheckBuilding.NoInventoryPlace => "ui_notify_inventory_is_full",
        CheckBuilding.SimultaneousConstructionsLimit => "ui_upgrade_furniture_dialog_limit",
        CheckBuilding.WagonNotHome => "ui_upgrade_furniture_dialog_not_at_home",
        CheckBuilding.NotPickable => "builder_notify_not_pickable",
        CheckBuilding.SomethingInside => "builder_notify_not_empty",
        CheckBuilding.Broken => "builder_notify_cant_pick_broken",
        _ => "ui_destroy_build_button_block",
    };

    private string GetWellLevelRequirementStr()
    {
        var fields = Battle.Location.Buildings.CountBuilding(FieldsHelper.FieldBuildingSubType);
        // The tier is asked for one field more than the location has, and the result is shown one
        // higher: with 4 fields it asks about 5, and a result of 2 is shown as 3.
        return "ui_farming_well_required_level_universal".ToLocalized(
            FieldsHelper.GetWellTierRequiredForFieldsAmount(References, fields + 1) + 1);
    }
}
