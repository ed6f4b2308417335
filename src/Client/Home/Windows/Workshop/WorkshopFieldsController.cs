/*
 * Sums up the fields of a location in one row and lets the player reseed the ripe ones. OnBind
 * follows the status of the fields and the coming and going of buildings, and Refresh counts
 * afresh from the current fields. ReseedAll works through the ripe fields and reports a full
 * inventory if one of them fails.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One row for all fields: how many are ripe, growing and empty, and the button that sows all ripe ones again.</summary>
public sealed class WorkshopFieldsController : WorkbenchPart
{
    [Authored] private Button _openFieldsButton;
    [Authored] private Button _reseedAllButton;
    [Authored] private Image _icon;
    [Authored] private Text _titleText;
    [Authored] private Text _infoReadyCounter;
    [Authored] private Text _infoGrowingCounter;
    [Authored] private Text _infoEmptyCounter;

    /// <summary>
    /// Looked up on each use, so a method that needs it more than once should keep the result.
    /// </summary>
    private List<FieldWorkbench> Fields => FieldsHelper.GetFields(Location);

    protected override void OnInit()
    {
        OnClick(_openFieldsButton, () => Manager.DialogsManager.ShowFullscreenDialog(new WorkbenchesDialogContext(isFields: true)));
        Listen(_reseedAllButton, nameof(Button.Clicked), ReseedAll);
    }

    protected override void OnBind()
    {
        // Sets the workbench again instead of calling Refresh, which wouldn't follow the status of
        // a newly added field.
        Follow(Location.Buildings, nameof(LocationBuildings.Added), (BuildingModel _) => SetWorkbench(Location, null));
        Follow(Location.Buildings, nameof(LocationBuildings.Removed), (BuildingModel _) => SetWorkbench(Location, null));
        foreach (var field in Fields)
            Follow(field, nameof(field.StatusChanged), (FieldWorkbenchStatus _) => Refresh());
    }

    protected override void Refresh()
    {
        var fields = Fields;
        // What is neither ripe nor empty is growing: of 10 fields with 3 ripe and 2 empty, the
        // growing counter reads "5/10".
        var (ripe, empty) = (fields.Count(static field => field.HasAvailableToTakeItem()), fields.Count(static field => !field.HasItem));
        _icon.SetSprite(FieldsHelper.GetFieldTier0Description(World.References).View.Sprite);
        _titleText.SetLocalizedText(FieldsListDialogController.GetTitle(fields.Count, World.References));
        _infoReadyCounter.Value = $"{ripe}/{fields.Count}";
        _infoGrowingCounter.Value = $"{fields.Count - ripe - empty}/{fields.Count}";
        _infoEmptyCounter.Value = $"{empty}/{fields.Count}";
        _reseedAllButton.Owner.SetActive(ripe > 0 && IsNear);
    }

    private void ReseedAll()
    {
        // Count visits all fields, where Any would stop at the first failure and leave the
        // remaining ripe ones unsown.
        if (Fields.Count(field => field.HasAvailableToTakeItem() && !field.TryReseed(Storage)) > 0)
            Refuse("ui_notify_inventory_is_full");
    }
}
