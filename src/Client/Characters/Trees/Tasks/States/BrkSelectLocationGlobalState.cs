using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Selects the values that are saved with the location.</summary>
public sealed class BrkSelectLocationGlobalState : SelectStateTask
{
    protected override SessionState? Select() => Context.Location.GlobalState;
}
