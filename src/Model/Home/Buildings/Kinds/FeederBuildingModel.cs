using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The trough from which workers eat, one at a time.</summary>
[TypeKey<BuildingModel>("feeder")]
public sealed class FeederBuildingModel(FeederBuildingDescription description, string instanceId, WorkbenchBuildingData data, World world)
    : WorkbenchBuildingModel(description, instanceId, data, world)
{
    public event Action<CharacterModel>? OnStartFeed;

    public event Action<CharacterModel>? OnFinishFeed;

    public new FeederBuildingDescription Description { get; } = description;

    public PetFeederWorkbench PetFeederWorkbench => (PetFeederWorkbench)Workbench;

    /// <summary>The food belongs to the pets, so it outlasts the feeder.</summary>
    public PetsModel FeederState => PetFeederWorkbench.PetsSystem.Pets;

    public void StartFeed(CharacterModel character) => OnStartFeed?.Invoke(character);

    public void FinishFeed(CharacterModel character) => OnFinishFeed?.Invoke(character);
}
