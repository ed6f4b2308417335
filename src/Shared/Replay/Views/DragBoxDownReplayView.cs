namespace Murvel.Shared.Replay.Views;

/// <summary>A loot box is put down.</summary>
public sealed class DragBoxDownReplayView : ReplayView;
