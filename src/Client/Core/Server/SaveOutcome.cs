namespace Murvel.Client.Core;

/// <summary>What has become of a local save.</summary>
public enum SaveOutcome
{
    /// <summary>The profile couldn't be serialised.</summary>
    Failed,

    /// <summary>The disk has failed; the save can still be uploaded.</summary>
    InMemory,

    OnDisk,
}
