using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>
/// Something that a member can do at a module. Either its fuel burns with time and allows some uses a day, or each use has a price
/// in fuel and adds to an amount that burns with time.
/// </summary>
public sealed class BuildingActiveBonusDescription : TypedDescription
{
    public BuildingActiveBonusDescription(string id, RawNode node)
        : base(id, node)
    {
        PutMoreFuelText = node.GetTerm("put_more_fuel_text");
        RemainingFuelText = node.GetTerm("remaining_fuel_text");
        NextUseTimerText = node.GetTerm("next_use_timer_text");
        RemainingUsesText = node.GetTerm("remaining_uses_text");
        FullAmountText = node.GetTerm("full_amount_text");
        EmptyAmountText = node.GetTerm("empty_amount_text");
        TakeButtonText = node.GetTerm("take_button_text");
        TakeNotifyText = node.GetTerm("take_notify_text");
        TakeSoundId = node.TryGetNode("take_sound").GetId<AudioView>("sound_id");
        FuelStackId = node.GetId<InventoryStackDescription>("fuel_stack_id");
        FuelAmountMax = node.GetInt("fuel_amount_max");
        FuelAmountMin = node.GetInt("fuel_amount_min");
        FuelPrice = node.GetInt("fuel_price");
        UsesPerDay = node.GetInt("uses_per_day");
        Amount = node.GetInt("amount");
        SecondsPerFuel = node.GetInt("seconds_per_fuel");
        MaxAmount = node.GetInt("max_amount");
        FoodStackIds = node.GetIds<InventoryStackDescription>("food_stack_ids");
        node.Require(ModelFactoryManager.Factory.ContainsKey<BuildingActiveBonusModel>(Type), "type", $"no active bonus is a '{Type}'");
    }

    public string PutMoreFuelText { get; }

    public string RemainingFuelText { get; }

    public string NextUseTimerText { get; }

    public string RemainingUsesText { get; }

    public string FullAmountText { get; }

    public string EmptyAmountText { get; }

    public string TakeButtonText { get; }

    public string TakeNotifyText { get; }

    public string TakeSoundId { get; }

    public string FuelStackId { get; }

    public int FuelAmountMax { get; }

    /// <summary>Fuel begins to burn once there is this much.</summary>
    public int FuelAmountMin { get; }

    /// <summary>Fuel for one use; 0 if it burns with time instead.</summary>
    public int FuelPrice { get; }

    public int UsesPerDay { get; }

    /// <summary>What one use gives.</summary>
    public int Amount { get; }

    /// <summary>How long one unit of fuel, or of the amount, lasts.</summary>
    public int SecondsPerFuel { get; }

    public int MaxAmount { get; }

    public IReadOnlyList<string> FoodStackIds { get; }

    public bool ActivationUsesFuel => FuelPrice > 0;

    public int GetFuelAmount(double tsNow, double lastFuelTs, int fuelAmount, bool fuelIsTicking) =>
        fuelIsTicking && !ActivationUsesFuel ? Math.Max(0, fuelAmount - CalculateFuelSpend(tsNow, lastFuelTs)) : fuelAmount;

    public int CalculateFuelSpend(double tsNow, double lastFuelTs) => (int)UnitsIn(tsNow - lastFuelTs);

    internal double UnitsIn(double seconds) => seconds / Math.Max(SecondsPerFuel, 1);
}
