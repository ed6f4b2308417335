using System.Collections.Concurrent;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <summary>
/// Loads by the paths that design data and old names use: with or without leading folders and a file's extension. All ends in
/// the stage's <see cref="AssetStore"/>, which loads each asset once and logs what it can't find.
/// </summary>
public sealed class AssetManager(Stage stage)
{
    private static readonly ConcurrentDictionary<string, string> Addresses = [];

    private readonly List<AssetHandle> _onSceneUnloadHandles = [];

    public CrossSceneResourcesCache CrossSceneResourcesCache { get; } = new(stage);

    /// <summary>"Assets/Resources/Prefabs/World/Tree.prefab" is "Prefabs/World/Tree".</summary>
    public static string CleanupPath(string path)
    {
        var rest = path.AsSpan();
        SliceIfStartsWith(ref rest, "Assets/");
        SliceIfStartsWith(ref rest, "Resources/");
        // A point among the arguments of an address is no extension.
        var dot = rest.EndsWith(')') ? -1 : rest.LastIndexOf('.');
        return (dot < 0 ? rest : rest[..dot]).ToString();
    }

    public static string GetAssetAddress(string path) => Addresses.GetOrAdd(path, CleanupPath);

    /// <summary>A template's component is loaded by its class.</summary>
    public T? Load<T>(string path) where T : class
    {
        var address = GetAssetAddress(path);
        if (stage.Assets.Load<T>(address, out var problem) is { } asset)
            return asset;
        var message = typeof(T).IsAssignableTo(typeof(Component)) ? "Component or its host GO not found: " + path : "Asset not found: " + address;
        stage.Log.Error(problem is null ? message : $"{message} ({problem})");
        return null;
    }

    /// <summary>The caller releases it, or leaves that to <see cref="AutoReleaseHandleOn"/>.</summary>
    public AssetHandle<T> LoadAsync<T>(string path) where T : class => stage.Assets.LoadAsync<T>(GetAssetAddress(path));

    /// <summary>Makes an object of a template and gives its component; none when either is missing.</summary>
    public T? Instantiate<T>(string path, SceneObject? parent) where T : Component
    {
        if (Load<T>(path) is not { } template)
            return null;
        return template.Owner.Copy(parent).Get<T>();
    }

    public void AutoReleaseHandleOn(AssetHandle handle, ReleaseHandlePoint point)
    {
        if (point == ReleaseHandlePoint.OnSceneUnload)
            _onSceneUnloadHandles.Add(handle);
    }

    /// <summary>Scenes call it when they end.</summary>
    public void ReleaseOnSceneUnloadHandles()
    {
        foreach (var handle in _onSceneUnloadHandles)
            handle.ReleaseIfValid();
        _onSceneUnloadHandles.Clear();
    }

    private static void SliceIfStartsWith(ref ReadOnlySpan<char> text, string prefix)
    {
        if (text.StartsWith(prefix, StringComparison.Ordinal))
            text = text[prefix.Length..];
    }
}
