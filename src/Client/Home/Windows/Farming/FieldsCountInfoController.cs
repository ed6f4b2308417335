/*
 * Compares the fields built at home with the number that the location allows, and shows the result
 * only when the current building is a well. The label's colour and the tooltip's text follow the
 * same comparison, so they have to change together.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>At the well: how many fields there are, and how many it can water.</summary>
public sealed class FieldsCountInfoController : WorkbenchPart, ITooltipInfoProvider
{
    [Authored] private Text _infoText;

    private int Built => Location.Buildings.CountBuilding(FieldsHelper.FieldBuildingSubType);

    private int Allowed => FieldsHelper.GetFieldsMaxAmount(Location, World.References);

    /// <summary>
    /// Reaching the limit already counts as full: 4 built of 4 allowed gives the red text, 3 of 4
    /// the green one. The button leads to the list of fields in both cases.
    /// </summary>
    public ITooltipModel GetTooltipModel() => new TooltipWithButtonModel(
        "", Built >= Allowed ? "ui_farming_well_fields_red_button_tooltip_text" : "ui_farming_well_fields_green_button_tooltip_text",
        "ui_farming_well_fields_button_tooltip_button", UseGreenButton: true,
        () => Manager.DialogsManager.ShowFullscreenDialog(new WorkbenchesDialogContext(isFields: true)));

    protected override void Refresh()
    {
        Owner.SetActive(Building is { Description.SubType: FieldsHelper.WellBuildingSubType });
        _infoText.SetLocalizedText("ui_farming_well_fields_count_universal".ToLocalized(Built, Allowed));
        _infoText.Color = Built < Allowed ? ItemColors.Better : ItemColors.Worse;
    }
}
