/*
 * Creates the pet models around one shared world and passes start-up, ticks and removals on to
 * them. After construction, Init has to run before the first Update; it readies the pets before
 * the workers are loaded. Update gives the same time step to four models in a fixed order.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Data;

namespace Murvel.Model.Pets;

/// <summary>Everything about the player's pets, and its tick.</summary>
public sealed class PetsSystem
{
    private readonly World _world;

    public PetsSystem(PetsData data, World world)
    {
        _world = world;
        var builder = new PetCreationArgsBuilder(world);
        PetPocket = new PetPocketModel(world);
        PetWorkers = new PetWorkersModel(world);
        Pets = new PetsModel(data, builder, world);
        CatchSystem = new CatchSystem(world);
        PetIncubator = new PetIncubatorModel(data.Incubator, world);
        PetLeveling = new PetLevelingModel(world);
        PetVault = new PetVaultModel(data.PetVault, world);
    }

    public PetsModel Pets { get; }
    public PetPocketModel PetPocket { get; }
    public PetWorkersModel PetWorkers { get; }
    /// <summary>
    /// Needs neither data nor world, so it is made by an initializer, before the constructor's body
    /// runs.
    /// </summary>
    public PetsMergeModel PetsMerge { get; } = new();
    public PetIncubatorModel PetIncubator { get; }
    public PetVaultModel PetVault { get; }
    public CatchSystem CatchSystem { get; }
    public PetLevelingModel PetLeveling { get; }

    /// <summary>Once the whole world exists, and before any pet is asked for.</summary>
    public void Init()
    {
        Pets.Init();
        PetWorkers.Load();
    }

    /// <summary>Called once a second while a location is played.</summary>
    public void Update(double deltaTime)
    {
        Pets.TryRegenHealth(deltaTime);
        PetWorkers.Update(deltaTime);
        CatchSystem.Update(deltaTime);
        PetPocket.Update(deltaTime);
    }

    /// <summary>
    /// Adds the houses' rate for the element to a base rate that counts for a null element too: 3
    /// from houses and a base of 2 give 5 a minute.
    /// </summary>
    public double CalculateTotalRegenPerMinute(ElementDescription? element) =>
        PetWorkers.GetHouseHealthRegenPerMinuteForElement(element) + _world.References.PetsCommon.HealthRegenPerMinute;

    public void RemovePet(PetModel? pet, AnalyticsMurvelStatusContext? analyticsContext) => Pets.RemovePet(pet, analyticsContext);

    public void UnregisterOwnedPet(PetModel pet) => Pets.UnregisterOwnedPet(pet);
}
