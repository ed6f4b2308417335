using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>
/// The player's mount with its own inventories. This game gives the player none: the model is never active and holds no fuel, so
/// the map offers no rides. Its members are virtual for a mount that does.
/// </summary>
public class TransportModel : Entity
{
    private const string DataId = "brk_riding_horse";

    private readonly TransportData _data;
    private readonly World _world;

    public TransportModel(Dictionary<string, TransportData> transports, World world)
        : base("transport")
    {
        _data = transports.GetOrCreate(DataId);
        _world = world;
        Description = world.References.Transport;
        Inventories = new Inventories(_data.Inventories, world);
        Inventories.InventoryChanged += _ => Changed?.Invoke();
        UpdateActiveMount();
    }

    public event Action? Changed;

    public event Action? OnPetChanged;

    public event Action<float>? OnFuelChanged;

    /// <summary>With the amount and the id of the item.</summary>
    public event Action<int, string>? OnUseFuel;

    public event Action<float>? OnSpendFuel;

    public event Action<float>? OnSecondsPerFuelChange;

    public TransportDescription Description { get; }

    public IInventories Inventories { get; }

    public virtual bool IsActive => false;

    public virtual float FuelAmount => 0;

    public virtual float MaxFuelAmount => 0;

    /// <summary>Seconds of riding that one unit of fuel buys.</summary>
    public virtual float GetSecondsPerFuel(bool withWagon, int wagonTier) => 0;

    public virtual void Activate()
    {
    }

    public float GetRideSpeed(bool withWagon) => withWagon ? Description.RideSpeedWagon : Description.RideSpeed;

    /// <summary>The distance that one unit of fuel lasts.</summary>
    public float GetRangePerFuel(bool withWagon, int wagonTier) => GetRideSpeed(withWagon) * GetSecondsPerFuel(withWagon, wagonTier);

    public void SpendFuel(float fuelPrice)
    {
        OnSecondsPerFuelChange?.Invoke(0);
        Changed?.Invoke();
        OnSpendFuel?.Invoke(fuelPrice);
    }

    public void UseFuel(string? fuelItemId)
    {
        if (fuelItemId is null || !Description.FuelBehaviors.ContainsKey(fuelItemId))
            return;

        _world.Providers.Analytics.SendResourceSpend(fuelItemId, "fuel", 1, "", "");
        Changed?.Invoke();
        OnUseFuel?.Invoke(1, fuelItemId);
    }

    /// <summary>The player rode all the way to the current location.</summary>
    public bool IsHorsebackLocationEnter() => _data.IsRide;

    public void SetHorsebackLocationEnter() => SetRide(true);

    public void ResetHorsebackLocationEnter() => SetRide(false);

    public bool IsEmptyInventory() => Inventories.IsEmpty();

    public void UpdateInventory(bool mountReplaced)
    {
        if (mountReplaced && Inventories.InventoryParts.Count > 0)
            Inventories.RemoveInventory(0, false);
    }

    public void OnActivePetChanged()
    {
        UpdateActiveMount();
        Changed?.Invoke();
        OnPetChanged?.Invoke();
        OnActiveMountEnergyChanged();
    }

    public void OnActiveMountEnergyChanged() => OnFuelChanged?.Invoke(FuelAmount);

    private void UpdateActiveMount()
    {
        if (!IsEmptyInventory())
            GameLog.Error("Active mount pet changed, while transport inventory is not empty, all items are lost");
    }

    private void SetRide(bool isRide)
    {
        _data.IsRide = isRide;
        Changed?.Invoke();
    }
}
