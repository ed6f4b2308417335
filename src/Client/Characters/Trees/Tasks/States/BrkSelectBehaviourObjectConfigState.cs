using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Selects the settings of the tree's behaviour object.</summary>
public sealed class BrkSelectBehaviourObjectConfigState : SelectStateTask
{
    protected override SessionState? Select() => Context.BehaviourObjectController?.Description?.Config;
}
