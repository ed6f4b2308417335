using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Adds what has accumulated to a value, and lets it decay for the time of this tick.</summary>
public sealed class BrkUpdateHalfLifeValue : SimpleAction
{
    public SharedDouble variable = new();
    public SharedDouble accumulatedDiff = new();
    public SharedDouble halfLifePeriod = new();

    protected override void Apply() => UpdateValueRecord.Update(variable, accumulatedDiff, Owner!.UpdateDeltaTime / halfLifePeriod.Value);
}
