/*
 * Lets callers keep asset handles in nullable variables and ask for their state or result without
 * a null check. A handle that is null or not valid counts as neither loading, succeeded nor
 * failed.
 */
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Core;

public static class AssetHandleExtension
{
    /// <summary>None counts as released.</summary>
    public static void ReleaseIfValid(this AssetHandle? handle)
    {
        if (handle is { IsValid: true })
            handle.Release();
    }

    public static bool IsLoading(this AssetHandle? handle) => handle is { IsValid: true, IsDone: false };

    public static bool IsSucceed(this AssetHandle? handle) => handle is { IsValid: true, Status: AssetStatus.Succeeded };

    public static bool IsFailed(this AssetHandle? handle) => handle is { IsValid: true, Status: AssetStatus.Failed };

    /// <summary>The asset; a load that failed can be released on the way.</summary>
    public static T? GetResultOrDefault<T>(this AssetHandle<T>? handle, bool releaseIfFailed = false) where T : class
    {
        if (handle.IsSucceed())
            return handle!.Result;
        // A load still under way gives null as well but is never released here, so the caller can
        // ask again later.
        if (releaseIfFailed && handle.IsFailed())
            handle!.Release();
        return null;
    }

    /// <summary>A component of the template that was loaded.</summary>
    public static T? GetComponentOrDefault<T>(this AssetHandle<SceneObject>? handle, bool releaseIfFailed = false) where T : class =>
        handle.GetResultOrDefault(releaseIfFailed)?.Get<T>();

    /// <summary>
    /// Gives the handle back in its own type, so that a load can be noted for a later release and
    /// assigned in one expression.
    /// </summary>
    public static THandle AppendTo<THandle>(this THandle handle, ICollection<AssetHandle> handles) where THandle : AssetHandle
    {
        handles.Add(handle);
        return handle;
    }
}
