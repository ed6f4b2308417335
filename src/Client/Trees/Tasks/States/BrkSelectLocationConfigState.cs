namespace Murvel.Client.Trees.Tasks.States;

/// <summary>Selects the settings of the location.</summary>
public sealed class BrkSelectLocationConfigState : SelectStateTask
{
    protected override SessionState? Select() => Context.Location.Description.BehaviourConfig;
}
