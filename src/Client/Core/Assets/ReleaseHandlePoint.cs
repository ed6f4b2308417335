namespace Murvel.Client.Core;

/// <summary>Who releases the handle of a load.</summary>
public enum ReleaseHandlePoint
{
    /// <summary>The caller.</summary>
    Manual,

    /// <summary>The asset manager, with the current scene.</summary>
    OnSceneUnload,
}
