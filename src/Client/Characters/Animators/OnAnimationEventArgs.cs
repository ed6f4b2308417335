namespace Murvel.Client.Characters;

/// <summary>A named moment of a clip.</summary>
public readonly record struct OnAnimationEventArgs(string AnimationName);
