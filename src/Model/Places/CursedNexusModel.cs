using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Turns the damage done to a cursed nexus into waves of creatures and, in the end, into less fury.</summary>
public sealed class CursedNexusModel(World world)
{
    /// <summary>With the position of the nexus.</summary>
    public event Action<CursedNexusStageDescription, Vector3>? OnStageStarted;

    /// <summary>The scene shows a cursed nexus; not saved.</summary>
    public bool IsCursedNexusActive { get; private set; }

    public void ActivateCursedNexus() => IsCursedNexusActive = true;

    /// <summary>One change starts at most one stage: of those it crosses, the first in the design.</summary>
    public void AmountChanged(int oldAmount, int newAmount, int initialAmount, Vector3 position)
    {
        world.WorldEventBus.SendCursedNexusDamage(newAmount - oldAmount);
        foreach (var stage in world.References.CursedNexus.Stages.Values)
        {
            var threshold = initialAmount * stage.Amount / 100.0;
            if (newAmount <= threshold && threshold < oldAmount)
            {
                OnStageStarted?.Invoke(stage, position);
                break;
            }
        }

        if (oldAmount > 0 && newAmount <= 0)
        {
            world.Player.Invasion.CursedNexusDestroyed();
            world.WorldEventBus.SendCursedNexusDestroy();
        }
    }
}
