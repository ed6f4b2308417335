namespace Murvel.Model.Characters;

/// <summary>One phrase for a speech bubble.</summary>
/// <param name="Type">The bubble's style.</param>
/// <param name="Priority">More important phrases are shown first.</param>
/// <param name="Text">Already translated.</param>
/// <param name="Duration">Seconds for which it is shown.</param>
/// <param name="TsNow">When it was queued.</param>
/// <param name="IsWritten">A player has written it, so it may hold anything.</param>
public sealed record CharacterSpeechItem(
    NotifyHudType Type, NotifyHudPriority Priority, string Text, float Duration, double TsNow, bool IsWritten);

/// <summary>The mood of a notice.</summary>
public enum NotifyHudType
{
    Bad,
    Good,
    Neutral,
}

/// <summary>How urgent a notice is.</summary>
public enum NotifyHudPriority
{
    Low,
    Normal,
    Great,
}
