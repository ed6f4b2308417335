/*
 * Lists the home's fields as numbered rows, with places for those still to be built. OnShow fills
 * the rows from the home location, each row then presents its own field or empty place, and OnHide
 * hides the rows again. The back button leads to the workbenches dialog without its fields mode.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>A row for each field that the best well could water, built or not.</summary>
[TypeKey<DialogController>(FieldsListDialogController.Id)]
public sealed class FieldsListDialogController : DialogPanelController
{
    public const string Id = "fields_list";

    [Authored] private FieldsListItemController _itemPrefab;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private Text _titleText;
    [Authored] private Button _goBackButton;

    private InstantiableUiList<FieldsListItemController> _fieldControllers = null!;

    /// <summary>
    /// The total is the highest possible number of fields, not what the present well allows, and so
    /// equals the number of rows that OnShow makes.
    /// </summary>
    public static string GetTitle(int built, References references) =>
        $"{"ui_farming_fields_list_name".ToLocalized()} ({built}/{FieldsHelper.GetFieldsMaxPossibleAmount(references)})";

    /// <summary>The first field that is built.</summary>
    public override void SelectDefaultControl() =>
        Stage.Ui.SelectFirst(Owner, static control => control.Owner.Up<FieldsListItemController>() is { HasWorkbench: true });

    protected override void OnInit()
    {
        _fieldControllers = new(_itemPrefab, _itemsRoot, _manager);
        Listen(_goBackButton, nameof(Button.Clicked), () =>
        {
            _manager.SoundManager.PlayClickSound();
            _manager.DialogsManager.ShowFullscreenDialog(new WorkbenchesDialogContext(isFields: false));
        });
    }

    protected override void OnShow()
    {
        var world = _manager.RunningWorld;
        // Without a home location the title and rows aren't filled.
        if (world.GlobalMap.GetHomeLocation() is not { } home)
            return;
        var fields = FieldsHelper.GetFields(home);
        _titleText.SetLocalizedText(GetTitle(fields.Count, world.References));
        // Past the last built field ElementAtOrDefault gives null, which makes the row a free
        // place. With 3 fields of 8 possible, indexes 0 to 2 get a field, and 3 to 7 become the
        // places numbered 4 to 8.
        _fieldControllers.Fill(
            Enumerable.Range(0, FieldsHelper.GetFieldsMaxPossibleAmount(world.References)),
            (row, index) => row.Show(home, fields.ElementAtOrDefault(index), index + 1));
    }

    protected override void OnHide()
    {
        foreach (var row in _fieldControllers)
            row.Hide();
    }
}
