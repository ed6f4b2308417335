using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>Puts stacks on the ground, as resource objects that hold them.</summary>
public sealed class LocationDrop(LocationModel location, World world)
{
    private readonly List<IInventoryStack> _stacks = [];

    /// <summary>The scene's chance to move the drops to free spots; otherwise all lie at the source.</summary>
    public event Action<LocationDropParams>? OnDropSettingsPrepared;

    /// <param name="resourceObject">Each takes as many stacks as its loot inventory has cells.</param>
    public void SpawnResourceObjectDrops(
        Vector3 position, Vector3 rotation, ResourceObjectDescription resourceObject, IReadOnlyList<IInventoryStack?>? stacks, float radius)
    {
        _stacks.Clear();
        for (var i = 0; i < stacks?.Count; i++)
        {
            if (stacks[i] is { } stack && stack.GetAmount() > 0)
                _stacks.Add(stack);
        }

        if (_stacks.Count == 0)
            return;

        var capacity = resourceObject.LootInventory?.Cells.Count ?? 0;
        if (capacity == 0)
            throw new NotSupportedException($"Resource object '{resourceObject.Id}' has no cells to hold a drop.");

        _stacks.Reverse();
        var drops = _stacks.Chunk(capacity).Select(held => new ResourceObjectSettingsProvider
        {
            World = world,
            Location = location,
            ResourceObjectDescription = resourceObject,
            Position = position,
            RotationEuler = rotation,
            LootInventory = held,
            SnapMode = SnapMode.NotSnap,
        }).ToList();
        OnDropSettingsPrepared?.Invoke(new LocationDropParams(position, rotation, radius, drops));
        foreach (var drop in drops)
            location.CreateResourceObject(drop);
    }
}
