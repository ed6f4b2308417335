namespace Murvel.Shared.Replay.Views;

/// <summary>The defenders strike back.</summary>
public sealed class CounterAttackStartReplayView : ReplayView;
