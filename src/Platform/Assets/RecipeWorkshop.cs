using Murvel.Platform.Audio;
using Murvel.Platform.Meshes;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Assets;

/// <summary>Builds meshes, textures and sounds on other cores before they are asked for.</summary>
internal sealed class RecipeWorkshop
{
    private static readonly Type[] Products = [typeof(Mesh), typeof(Figure), typeof(Texture), typeof(Sprite), typeof(AudioClip)];

    private readonly Dictionary<string, Lazy<object?>> _orders = [];
    private readonly HashSet<string> _used = [];

    /// <summary>The addresses that were asked for and that could have been ordered.</summary>
    public IReadOnlyCollection<string> Used => _used;

    /// <param name="painted">Of these, the pictures that will be shown at once.</param>
    public void Order(IEnumerable<string> addresses, IEnumerable<string> painted, AssetStore assets)
    {
        var shown = painted.ToHashSet();
        var orders = new List<Lazy<object?>>();
        foreach (var text in addresses)
        {
            if (!_used.Contains(text) && !_orders.ContainsKey(text) && Bind(text, assets) is { } work)
                orders.Add(_orders[text] = new Lazy<object?>(shown.Contains(text) ? () => Paint(work()) : work));
        }

        // Half of the cores: the start has work of its own for the others.
        var cores = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
        Task.Run(() => Parallel.ForEach(orders, cores, Build));
    }

    /// <summary>Waits for an order that is under way, and builds here what nobody has begun.</summary>
    public object? Make(Recipe recipe, Address address, string text, AssetStore assets)
    {
        var made = _orders.Remove(text, out var order) ? order.Value : recipe.Make(address, assets);
        if (CanBeOrdered(recipe))
            _used.Add(text);
        return made;
    }

    // The store belongs to the main thread, and so do the recipes that load from it or take what was loaded.
    private static bool CanBeOrdered(Recipe recipe) =>
        Products.Contains(recipe.ResultType) && !recipe.ParameterTypes.Any(type => type == typeof(AssetStore) || Products.Contains(type));

    private static Func<object?>? Bind(string text, AssetStore assets)
    {
        try
        {
            var address = Address.Parse(text);
            return assets.Content.Types.FindRecipe(address.Path) is { } recipe && CanBeOrdered(recipe)
                ? recipe.Bind(address, assets) : null;
        }
        catch (FormatException)
        {
            // The list may stem from another version of the game.
            return null;
        }
    }

    private static object? Paint(object? made)
    {
        _ = (made as Sprite)?.Texture.Pixels;
        return made;
    }

    private static void Build(Lazy<object?> order)
    {
        try
        {
            _ = order.Value;
        }
        catch (Exception)
        {
            // The order keeps the error, and throws it at whoever asks for the asset.
        }
    }
}
