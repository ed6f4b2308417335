namespace Murvel.Shared.Replay.Views;

/// <summary>A character dies.</summary>
public sealed class CharacterDeadReplayView : ReplayView;
