namespace Murvel.Shared.Replay.Views;

/// <summary>A character mounts.</summary>
public sealed class CharacterMountReplayView : ReplayView;
