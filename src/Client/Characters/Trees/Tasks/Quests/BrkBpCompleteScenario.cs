namespace Murvel.Client.Characters;

/// <summary>Announces that the tree's behaviour has done its part.</summary>
public sealed class BrkBpCompleteScenario : SimpleAction
{
    protected override void Apply() => Context.World.WorldEventBus.SendBehaviourScenarioCompleted(Context.BehaviourId ?? "");
}
