using Murvel.Model.Core;

namespace Murvel.Model.Home;

/// <summary>Whether the home is being run, by its scene or by the away simulation. Only then do workers get hungry and pets heal.</summary>
public sealed class SimulationExecutionModel(World world)
{
    public bool HomeRuntimeExecutionMode { get; private set; }

    public void SetHomeRuntimeExecutionMode(bool isOn) => HomeRuntimeExecutionMode = isOn;

    /// <summary>An absence that begins in another location heals nobody.</summary>
    public void EnterExecutionScope(bool isHome)
    {
        HomeRuntimeExecutionMode |= isHome;
        world.Player.Afk.Simulation.SetNextAfkHealRegenRestriction(!isHome);
    }

    public void ExitExecutionScope() => HomeRuntimeExecutionMode = false;
}
