/*
 * Presents one numbered row in the list of fields, in one of three states: a built field that
 * opens its window, a free place that can be built on, or a place that needs a better well first.
 * Show stores the number and binds the building, and Refresh chooses the state from both. The
 * nested parts show the crop itself.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One field and its crop; or a place for one, with the way to the builder or to the well that it needs.</summary>
public sealed class FieldsListItemController : FieldPart, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private BuildingHeading _heading;
    [Authored] private WorkbenchPart[] _parts;
    [Authored] private SceneObject _highlightBgRoot;
    [Authored] private Button _buildButton;
    [Authored] private TooltipProviderController _upgradeWellRoot;
    [Authored] private Text _upgradeWellText;

    /// <summary>Counts from 1.</summary>
    private int _fieldIndex;

    public bool HasWorkbench => Building is not null;

    protected override WorkbenchPart?[] Parts => _parts;

    private BuildingDescription? Buildable => BuilderShortcut.FindBuildable(World, FieldsHelper.FieldBuildingSubType);

    public void Show(LocationModel home, FieldWorkbench? field, int fieldIndex)
    {
        // Set before the workbench, so that a Refresh brought about by SetWorkbench already reads
        // this row's number.
        _fieldIndex = fieldIndex;
        SetWorkbench(home, field is null ? null : home.Buildings.GetBuildingByWorkbench(field));
    }

    protected override void OnInit()
    {
        Listen(_button, nameof(Button.Clicked), () => Manager.OpenWorkbench(Building, Location, goToParent: true));
        OnClick(_buildButton, () => Manager.OpenBuilderFor(Buildable));
        // Set up once, yet it fits whatever the row shows later, because the action looks up the
        // location and its well only when it is clicked.
        _upgradeWellRoot.Setup(new TooltipWithButtonModel(
            "", "ui_farming_well_fields_red_button_tooltip_text", "ui_farming_well_well_button_tooltip_button", UseGreenButton: true,
            () => Manager.OpenWorkbench(Location.Buildings.GetWorkbenchBuilding(FieldsHelper.WellBuildingSubType), Location)));
    }

    protected override void Refresh()
    {
        var (references, name) = (World.References, "ui_farming_fields_field_name_counter".ToLocalized(_fieldIndex));
        if (Building is { } building)
            _heading.Show(building, name);
        else
            _heading.ShowUnbuilt(FieldsHelper.GetFieldTier0Description(references), name: name);

        // If the well allows 4 fields, the unbuilt row 4 offers the builder and the unbuilt row 5
        // points to the well.
        var hasWater = _fieldIndex <= FieldsHelper.GetFieldsMaxAmount(Location, references);
        // Keeps the click handler from OnInit for rows that have a building to open.
        _button.Interactable = Building is not null;
        _highlightBgRoot.SetActive(IsRipe);
        _buildButton.Owner.SetActive(Building is null && hasWater);
        _buildButton.SetBlocked(Buildable is null ? "ui_use_blocked_not_now".ToLocalized() : null);
        _upgradeWellRoot.Owner.SetActive(Building is null && !hasWater);
        // Well tiers count from 0 and are shown from 1, so a required tier of 2 reads as level 3.
        _upgradeWellText.SetLocalizedText(
            "ui_farming_well_required_level_universal".ToLocalized(
                FieldsHelper.GetWellTierRequiredForFieldsAmount(references, _fieldIndex) + 1));
    }
}
