/*
 * Groups the shared variables of one decaying value with the static step that both half-life tasks
 * call.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>A value that collects changes and decays.</summary>
public sealed class UpdateValueRecord
{
    public SharedDouble variable = new();
    public SharedDouble accumulatedDiff = new();
    public SharedDouble halfLifePeriod = new();

    public static void Update(SharedDouble variable, SharedDouble accumulatedDiff, double halfLives)
    {
        // New changes decay with the old value: 6 plus 2 over one half-life gives 8 * 0.5 = 4.
        variable.Value = (variable.Value + accumulatedDiff.Value) * Math.Pow(2, -halfLives);
        accumulatedDiff.Value = 0;
    }
}
