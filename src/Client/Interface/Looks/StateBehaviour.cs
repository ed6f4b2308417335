using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Switches a component on or off by state.</summary>
// Unused: for templates that switch looks by state; ours get by with fewer kinds.
public sealed class StateBehaviour : StateElement<Component, StateBehaviourInfo>;

public sealed class StateBehaviourInfo : StateBehaviourInfoBase<Component>;
