namespace Murvel.Client.Characters;

/// <summary>How one character gives way to others, in place of what its avatar says. Lower priorities matter more.</summary>
public readonly record struct OverrideAvoidance(int IdlePriority, bool IdleAvoidance, int MovePriority, bool MoveAvoidance);
