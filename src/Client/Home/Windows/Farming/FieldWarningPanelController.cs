/*
 * Turns the field's take-result status into a warning, which stays hidden when there is no field,
 * nothing to report or room for the crop.
 */
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Warns when a ripe crop won't go into a barn, or anywhere.</summary>
public sealed class FieldWarningPanelController : FieldPart
{
    [Authored] private Text _barnWarningText;
    [Authored] private SceneObject _inventoryStatusRoot;

    protected override void Refresh()
    {
        var status = Field?.CanTakeResult(Location) ?? FieldTakeResultStatus.None;
        Owner.SetActive(status is not (FieldTakeResultStatus.None or FieldTakeResultStatus.Ok));
        // The second text serves the statuses of a barn without space. It is also set for None and
        // Ok, when the panel is hidden.
        _barnWarningText.Term = status is FieldTakeResultStatus.BarnNotBuilt or FieldTakeResultStatus.BarnNotBuiltNoInventorySpace
            ? "ui_farming_field_collect_barn_not_built_notification"
            : "ui_farming_field_collect_barn_no_space_notification";
        // Only the two statuses that lack inventory space as well show this extra part.
        _inventoryStatusRoot.SetActive(
            status is FieldTakeResultStatus.BarnNotBuiltNoInventorySpace or FieldTakeResultStatus.NoBarnSpaceNoInventorySpace);
    }
}
