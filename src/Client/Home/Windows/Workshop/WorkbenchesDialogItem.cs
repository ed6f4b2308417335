using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>
/// A row for one kind of workbench, or for one of several of a kind. A click opens it; if it isn't built, a button leads there.
/// </summary>
public abstract class WorkbenchesDialogItem : WorkbenchPart, IInstantiableUiElement
{
    [Authored] protected BuildingHeading _heading;
    [Authored] private Button _selectWbButton;
    [Authored] private Button _buildButton;
    [Authored] private WorkbenchPart[] _parts;

    protected string WorkbenchType { get; private set; } = "";

    protected virtual bool ShowsLevel => false;

    /// <summary>What the build button leads to; null while the player couldn't place it.</summary>
    protected virtual BuildingDescription? Buildable => BuilderShortcut.FindBuildable(World, WorkbenchType);

    protected override WorkbenchPart?[] Parts => _parts;

    /// <summary>The site or scaffold that stands in the workbench's place.</summary>
    protected BuildingModel? Site => Building is null ? Location.Buildings.GetBuildingBySubType(WorkbenchType) : null;

    public void Show(LocationModel home, string workbenchType, WorkbenchBuildingModel? building)
    {
        WorkbenchType = workbenchType;
        SetWorkbench(home, building);
    }

    protected override void OnInit()
    {
        OnClick(_selectWbButton, () => Manager.OpenWorkbench(Building, Location, goToParent: true));
        OnClick(_buildButton, () => Manager.OpenBuilderFor(Buildable));
    }

    protected override void OnBind() => Follow(World.Player.Invasion, nameof(InvasionModel.OnStateChanged), Refresh);

    protected override void Refresh()
    {
        if (Building is { } building)
            _heading.Show(building, showLevel: ShowsLevel);
        else if (BuilderShortcut.FindFirstTier(World.References, WorkbenchType) is { } first)
            _heading.ShowUnbuilt(first, Site is null ? "ui_workbench_not_built" : "ui_workbench_not_completed");
        _selectWbButton.Interactable = Building is not null;
        _buildButton.Owner.SetActive(Building is null && Site is null && Buildable is not null);
    }
}
