/*
 * Turns the state of the pets and their feeder into two icon states, red or none. Start subscribes
 * to food, pet and building events and works both states out at once; each later event runs the
 * same update, which raises NotifsChanged so that listeners read the two properties again. Stop
 * ends the subscriptions but leaves the last states in place.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Pets;

/// <summary>Knows whether the pets' enclosure and their feeder need the player.</summary>
public sealed class PetNotifController(GameManager manager)
{
    private readonly Subscriptions _subscriptions = new();
    private PetFeederWorkbench? _petFeeder;

    public event Action? NotifsChanged;

    public NotifyIconState EnclosureNotifyState { get; private set; }

    public NotifyIconState FeederNotifyState { get; private set; }

    private PetsModel Pets => manager.RunningPlayer.Pets.Pets;

    public void Start(PetFeederWorkbench? petFeeder)
    {
        // Ends the earlier subscriptions, so that a second Start doesn't make one event update
        // twice.
        Stop();
        _petFeeder = petFeeder;
        var home = manager.RunningWorld.GlobalMap.GetHomeLocation();
        _subscriptions.Add(Pets, nameof(PetsModel.FoodAmountAdded), UpdateNotifs);
        _subscriptions.Add(Pets, nameof(PetsModel.PetAdded), (PetModel _) => UpdateNotifs());
        _subscriptions.Add(Pets, nameof(PetsModel.PetRemoved), (PetModel _) => UpdateNotifs());
        _subscriptions.Add(home?.Builder, nameof(IBuilderModel.OnBuildingUpgrade), (BuildingModel _, BuildingModel _) => UpdateNotifs());
        _subscriptions.Add(home?.Buildings, nameof(LocationBuildings.Added), (BuildingModel _) => UpdateNotifs());
        UpdateNotifs();
    }

    public void Stop() => _subscriptions.End();

    private void UpdateNotifs()
    {
        // An empty enclosure asks for the player just as an overloaded one does.
        EnclosureNotifyState = Pets.AllPets.Count == 0 || Pets.IsEnclosureOverloaded ? NotifyIconState.Red : NotifyIconState.None;
        // With no feeder the comparison is false, which gives None.
        FeederNotifyState = _petFeeder?.GetFeederStatus() == PetFeederStatus.Critical ? NotifyIconState.Red : NotifyIconState.None;
        // Raised after both states are set, even if neither has changed.
        NotifsChanged?.Invoke();
    }
}
