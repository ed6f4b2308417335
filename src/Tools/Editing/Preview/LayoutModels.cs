using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Tools.Editing;

/// <summary>Stands the models of a layout's items on its plan: what their templates show, without anything that they do.</summary>
internal static class LayoutModels
{
    public static void Show(LocationGenResult layout, References references, SceneObject root)
    {
        foreach (var old in root.Children.ToList())
            old.DestroyNow();

        var places = new Dictionary<(Mesh?, Material?), (MeshRenderer Pattern, List<Matrix> All)>();
        foreach (var item in layout.ItemsList)
        {
            if (AddressOf(item.GenItem, references) is not { Length: > 0 } address || root.Stage.Assets.Load<SceneObject>(address) is not { } template)
                continue;

            var place = Matrix.Place(item.Postion, item.Rotation, item.Scale);
            foreach (var renderer in template.Down<MeshRenderer>(inactive: true).Where(static renderer => renderer is { Mesh: not null, Enabled: true }))
            {
                if (!places.TryGetValue((renderer.Mesh, renderer.Material), out var equal))
                    places.Add((renderer.Mesh, renderer.Material), equal = (renderer, []));
                equal.All.Add(place * renderer.Transform.World);
            }
        }

        foreach (var (pattern, all) in places.Values)
        {
            new SceneObject(root.Stage, "models", root).Add<InstancedRenderer>(made =>
                (made.Mesh, made.Materials, made.Places) = (pattern.Mesh, pattern.Materials, [.. all]));
        }
    }

    private static string? AddressOf(GenItem item, References references) => item.ItemType switch
    {
        ItemType.Decor => references.LocationDecorObjectViews.GetValueOrDefault(item.ItemId)?.Prefab,
        ItemType.Resource => references.ResourceObjects.GetValueOrDefault(item.ItemId)?.Prefabs.FirstOrDefault(),
        ItemType.Loot => references.LootObjects.GetValueOrDefault(item.ItemId)?.Prefabs.FirstOrDefault(),
        _ => null,
    };
}
