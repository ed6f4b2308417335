using System.Runtime.CompilerServices;
using Murvel.Platform.Audio;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Storage;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Assets;

/// <summary>Keeps what was loaded by type and address, and lets go of what nobody needs any more.</summary>
internal sealed class AssetCache
{
    /// <summary>So many tidyings that an asset stays although nobody uses it: players go to and fro between a few places.</summary>
    private const int Patience = 2;

    private readonly Dictionary<(Type, string), object> _loaded = [];

    /// <summary>When a shape, picture or template was last asked for.</summary>
    private readonly Dictionary<(Type, string), int> _lastUses = [];
    private readonly HashSet<object> _shared = new(ReferenceEqualityComparer.Instance);
    private int _tidyings;

    /// <summary>In the order in which they were loaded.</summary>
    public IEnumerable<(Type Type, string Address)> Keys => _loaded.Keys;

    /// <summary>The asset if it is there. Looking doesn't count as a use.</summary>
    public object? Find(Type type, string address) => _loaded.GetValueOrDefault((type, address));

    public object? Use(Type type, string address)
    {
        if (type == typeof(Mesh) || type == typeof(Figure) || type == typeof(Sprite) || type == typeof(SceneObject)
            || type.IsAssignableTo(typeof(Component)))
            _lastUses[(type, address)] = _tidyings;
        return Find(type, address);
    }

    public void Add(Type type, string address, object asset)
    {
        _loaded[(type, address)] = asset;
        _shared.Add(asset);
    }

    /// <summary>It was loaded by its address, so all who use it refer to the same one.</summary>
    public bool IsShared(object asset) => _shared.Contains(asset);

    /// <summary>What was loaded before stays as it is.</summary>
    public void Clear()
    {
        _loaded.Clear();
        _lastUses.Clear();
    }

    /// <inheritdoc cref="AssetStore.Tidy"/>
    public void Tidy(Action collectGarbage)
    {
        Pack();
        var doubtful = TakeDoubtful();
        collectGarbage();
        foreach (var (key, weak) in doubtful)
        {
            if (weak.Target is not { } used)
            {
                _lastUses.Remove(key);
                continue;
            }

            _loaded[key] = used;
            _shared.Add(used);
        }
    }

    /// <inheritdoc cref="AssetStore.Pack"/>
    public void Pack()
    {
        IconRecipes.Rest();
        Parallel.ForEach(_loaded.Values, static asset =>
        {
            switch (asset)
            {
                case Mesh mesh:
                    mesh.Pack();
                    break;
                case Figure figure:
                    figure.Mesh.Pack();
                    break;
                case Sprite sprite:
                    (sprite.Texture.Painter?.Target as MeshPicture)?.Mesh.Pack();
                    sprite.Texture.IsShownLarge = false;
                    break;
            }
        });
        WorkArrays.Forget();
    }

    /// <summary>Not inlined: its variables would keep the assets alive.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<((Type, string) Key, WeakReference Asset)> TakeDoubtful()
    {
        _tidyings++;
        var doubtful = new List<((Type, string), WeakReference)>();
        foreach (var (key, lastUse) in _lastUses)
        {
            // What shares a texture would leave a gap there and need another place when it comes back.
            if (_tidyings - lastUse <= Patience || !_loaded.TryGetValue(key, out var asset) || asset is Sprite { HasOwnTexture: false })
                continue;

            _loaded.Remove(key);
            _shared.Remove(asset);
            doubtful.Add((key, new WeakReference(asset)));
        }

        foreach (var asset in _loaded.Values)
            (asset as AudioClip)?.Rest();

        return doubtful;
    }
}
