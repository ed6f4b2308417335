using Murvel.Model.Core;
using Murvel.Shared.Selection;

namespace Murvel.Model.Story;

/// <summary>Deals the pictures of the death screen in shuffled cycles, so each is seen before one comes again.</summary>
public sealed class DeathScreenModel(World world)
{
    private readonly List<string> _spritesCache = [.. world.References.DeathScreen.Sprites];
    private readonly Queue<string> _spritesQueue = [];

    /// <summary>Null when the design data lists no picture.</summary>
    public string? GetNextSprite()
    {
        if (_spritesQueue.Count == 0)
            world.Random.Shuffle(_spritesCache).ForEach(_spritesQueue.Enqueue);
        return _spritesQueue.TryDequeue(out var sprite) ? sprite : null;
    }
}
