/*
 * Lists the places for buildings at the clan's location, one row for each place that the builder
 * allows. OnShow takes the current location and fills the rows; later additions and removals just
 * mark the list as stale, and OnLateUpdate fills it again. When a row reports a choice,
 * PlaceBuilding closes the dialog and opens the builder with that item picked.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>All buildings that a clan base can have, those to come too. From here the leader begins to build.</summary>
[TypeKey<DialogController>(ClanBuildingsListDialogController.Id)]
public sealed class ClanBuildingsListDialogController : DialogPanelController
{
    public const string Id = "clan_buildings";

    [Authored] private ClanBuildingsListPanelController _rowPrefab;
    [Authored] private SceneObject _rowsRoot;

    private SelectableUiList<ClanBuildingsListPanelController, ClanBuildingDescription> _rows = null!;
    private LocationModel? _location;
    private bool _isStale;

    private World World => _manager.RunningWorld;

    protected override void OnInit()
    {
        _rows = new(_rowPrefab, _rowsRoot, _manager);
        _rows.Selected += PlaceBuilding;
    }

    protected override void OnShow()
    {
        _location = _manager.ClanBuilderManager.Location;
        ListenWhileShown(_location.Buildings, nameof(_location.Buildings.Added), (BuildingModel _) => { _isStale = true; });
        ListenWhileShown(_location.Buildings, nameof(_location.Buildings.Removed), (BuildingModel _) => { _isStale = true; });
        Refresh();
    }

    protected override void OnHide()
    {
        // The rows listen to their buildings on their own, and that has to be ended for each of
        // them.
        foreach (var row in _rows)
            row.Hide();
        _location = null;
    }

    /// <summary>However many buildings come in one frame, the list is made once.</summary>
    protected override void OnLateUpdate()
    {
        if (_isStale)
            Refresh();
    }

    private void Refresh()
    {
        _isStale = false;
        // OnHide clears the location. The mark is already taken off above, so a stale list without
        // a location isn't tried again each frame.
        if (_location is not { } location)
            return;

        // Descriptions that share a SubType count as one kind. A kind with a limit of 2 gives the
        // places 0 and 1, a limit of 0 gives none. Enumerable.Range throws on a negative count,
        // hence the lower bound.
        var places = World.References.Buildings.Values.OfType<ClanBuildingDescription>().DistinctBy(static building => building.SubType)
            .SelectMany(kind => Enumerable.Range(0, Math.Max(0, location.Builder.GetMaxBuildingsCount(kind))).Select(number => (kind.SubType, number)));
        _rows.Fill(places, (row, place) => row.Show(location, place.SubType, place.number));
    }

    private void PlaceBuilding(ClanBuildingDescription building)
    {
        Hide();
        // Without a battle controller there is no builder to open, and the choice ends with the
        // closed dialog.
        if (_manager.BattleController is not { } battle)
            return;
        battle.BattleUiController.SetState(BattleUiState.Builder);
        battle.BattleUiController.Container.BuilderUi.SelectItem(building.BuilderTabId, building.Id);
    }
}
