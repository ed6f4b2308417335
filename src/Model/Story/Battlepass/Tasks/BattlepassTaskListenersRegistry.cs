namespace Murvel.Model.Story;

/// <summary>Where the handlers of running tasks offer their targets to the pinned task.</summary>
public sealed class BattlepassTaskListenersRegistry : ListenerRegistry<BattlepassTaskModel>;
