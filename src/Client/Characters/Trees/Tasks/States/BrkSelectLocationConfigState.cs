using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Selects the settings of the location.</summary>
public sealed class BrkSelectLocationConfigState : SelectStateTask
{
    protected override SessionState? Select() => Context.Location.Description.BehaviourConfig;
}
