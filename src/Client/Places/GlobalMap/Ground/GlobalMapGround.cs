using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The ground of the world map: the island as it is seen, and the land on which roads are laid out.</summary>
public sealed class GlobalMapGround : ControllerBase
{
    /// <summary>Metres of sea beyond the island's bounds.</summary>
    private const float Margin = 10;

    private static readonly ConditionalWeakTable<References, Task<IslandModel>> Grown = [];

    /// <summary>With the haze of the clouds, and without for weak computers.</summary>
    [Authored] private Material _material;
    [Authored] private Material _plainMaterial;
    [Authored] private MobileTerrain _terrain;

    private readonly List<MeshRenderer> _land = [];

    /// <summary>A road needs less detail than feet do.</summary>
    private static NavMeshSettings Detail { get; } = new() { CellSize = 0.75f, AgentRadius = 0.5f };

    private void ChooseMaterial(QualityManager quality)
    {
        foreach (var part in _land)
            part.Material = quality.CurrentQualityType > QualityType.Low ? _material : _plainMaterial;
    }

    private static async Task<IslandModel> GrowAsync(References design) =>
        new(await IslandShape.GrowAsync(design), [.. design.GlobalMapPoints.Values.Select(static point => point.Position)]);

    /// <summary>Waits until the ground stands.</summary>
    public IEnumerator Build(GameManager manager)
    {
        var growing = Grown.GetValue(manager.References!, static design => Task.Run(() => GrowAsync(design)));
        while (!growing.IsCompleted)
            yield return null;

        var island = growing.GetAwaiter().GetResult();
        foreach (var mesh in island.Meshes)
            _land.Add(new SceneObject(Stage, "Land", Owner).Add<MeshRenderer>(part => part.Mesh = mesh));
        ChooseMaterial(manager.QualityManager);
        Listen(manager.QualityManager, nameof(QualityManager.OnQualityChanged), () => ChooseMaterial(manager.QualityManager));
        _terrain.Grow(island);
        var area = island.Shape.Bounds;
        var (low, high) = (MapScale.ToWorld(area.Min), MapScale.ToWorld(area.Max));
        Stage.Navigation.SetArea(Bounds.Around((low + high) / 2, high - low + new Vector3(Margin, Margin, Margin)), Detail);
        var ground = Stage.Navigation.Rebuild([.. island.Walkable]);
        while (!ground.IsDone)
            yield return null;
    }
}
