using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Selects the values that the profile keeps for a scenario.</summary>
public sealed class BrkSelectScenarioState : SelectStateTask
{
    public SharedString scenarioId = new();

    protected override SessionState? Select() =>
        scenarioId.IsEmpty() ? null : Context.World.BehaviourScenarioStates.GetOrCreateState(scenarioId.Text());
}
