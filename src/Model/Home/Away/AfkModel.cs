using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <summary>What happens at home while the player is away, and how the player is told of it.</summary>
public sealed class AfkModel
{
    private readonly World _world;

    public AfkModel(PlayerData data, World world)
    {
        _world = world;
        Simulation = new AfkSimulation(data.AfkSimulation ??= new AfkSimulationData { LastUpdateTs = world.TsNow.Now }, world);
        WelcomeBack = new AfkWelcomeBack(Simulation, world);
        Wizard = new AfkWizard(world);
    }

    public AfkSimulation Simulation { get; }

    public AfkWelcomeBack WelcomeBack { get; }

    public AfkWizard Wizard { get; }

    /// <summary>Whether a pause at home was so long that the home has to be loaded anew, which runs the simulation.</summary>
    public bool CheckReloadThresholdFromPause() =>
        !Simulation.HasSimulationState
        && _world.GlobalMapMovement.IsOnHomeLocation
        && Simulation.AfkTimeAmount >= Simulation.Description.ReloadThresholdFromPause;
}
