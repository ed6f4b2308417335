using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>Even a full feeder wouldn't last the workers through a whole absence.</summary>
[TypeKey<AfkWizardTipActivation>("feeder_work_time")]
public sealed class FeederWorkTimeAfkWizardTipActivation : AfkWizardTipActivation
{
    /// <summary>A pet's "day" of hunger.</summary>
    private const int SecondsPerHour = 3600;

    public override bool IsActivated(World world)
    {
        var pets = world.Player.Pets;
        int hours = (int)(world.Player.Afk.Simulation.SimulationPeriod.Amount / SecondsPerHour);
        return pets.Pets.GetPetFeederWorkbenchIfExists()?.GetMaxFoodAmount() < pets.PetWorkers.GetPetsHungerPerDayView * hours;
    }
}
