using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Switches a component on or off by state.</summary>
public sealed class StateBehaviour : StateElement<Component, StateBehaviourInfo>;

public sealed class StateBehaviourInfo : StateBehaviourInfoBase<Component>;
