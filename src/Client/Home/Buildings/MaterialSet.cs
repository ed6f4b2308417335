namespace Murvel.Client.Home;

/// <summary>The looks of a building.</summary>
public enum MaterialSet
{
    Undefined,
    Default,
    DraftAvailable,
    DraftUnavailable,

    /// <summary>The builder can't select it.</summary>
    Disabled,
}
