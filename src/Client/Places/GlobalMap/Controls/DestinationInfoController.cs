/*
 * Shows the name of the movement model's current location under one of two captions, and sends the
 * camera there on a click. Init subscribes Refresh to departures, arrivals, ended events, raid
 * changes and changes of language, then runs it once so that the labels are right before any of
 * these happens. Refresh takes its state from the model afresh, so the order of the events doesn't
 * matter.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Names the place where the player is or is going, and brings the camera there.</summary>
public sealed class DestinationInfoController : ControllerBase
{
    [Authored] private Text _nameLabel;
    [Authored] private SceneObject _destinationLabel;
    [Authored] private SceneObject _locationLabel;
    [Authored] private Button _focusButton;

    private GlobalMapMovement _globalMapMovement = null!;

    /// <summary>
    /// Looked up at each use, so a click focuses on the place that is current then, not on the one
    /// at Init.
    /// </summary>
    private GlobalMapLocationDescription Destination => _globalMapMovement.GlobalMapLocationDescription;

    public void Init(GameManager manager, CameraDrag cameraDrag)
    {
        _globalMapMovement = manager.RunningWorld.GlobalMapMovement;
        var raids = manager.RunningPlayer.ClanPvP;
        Listen(_globalMapMovement, nameof(GlobalMapMovement.MoveStarted), Refresh);
        Listen(_globalMapMovement.RoadModel, nameof(GlobalMapRoadModel.OnArrived), Refresh);
        Listen(_globalMapMovement.Events, nameof(GlobalMapEventsModel.EventEnded), (GlobalMapEvent _) => Refresh());
        Listen(raids, nameof(ClanPvPModel.OnLocationRemoved), RefreshAt);
        Listen(raids, nameof(ClanPvPModel.OnLocationAdded), RefreshAt);
        Listen(_focusButton, nameof(Button.Clicked),
            () => cameraDrag.Focus(_globalMapMovement.DistanceCalculator.GetLocationPoint(Destination).Position));
        Listen(typeof(Translator), nameof(Translator.OnLocalize), Refresh);
        Refresh();
    }

    public void Dispose() => EndListening();

    private void RefreshAt(string locationId)
    {
        // Raids elsewhere don't touch these labels.
        if (locationId == Destination.Id)
            Refresh();
    }

    private void Refresh()
    {
        var isVisible = _globalMapMovement.IsLocationVisible(Destination.Id);
        var isMoving = _globalMapMovement.RoadModel.IsMoving();
        // A place that isn't visible gets an empty name and neither caption; a visible one gets
        // the destination caption while moving and the location caption otherwise, never both.
        _nameLabel.SetLocalizedText(isVisible ? _globalMapMovement.GetLocationLocalizedName(Destination) : "");
        _destinationLabel.SetActive(isVisible && isMoving);
        _locationLabel.SetActive(isVisible && !isMoving);
    }
}
