/*
 * Replaces the children of a root object with instanced renderers for the items of a layout. Show
 * finds a template for an item through AddressOf, gathers the places of the template's renderers
 * by mesh and material, and makes one object for each such pair. Thirty equal items whose template
 * has two different meshes therefore become two objects with thirty places each, not sixty
 * objects.
 */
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
        // Walks a copy of the list, since destroying a child can change the one it came from.
        foreach (var old in root.Children.ToList())
            old.DestroyNow();

        var places = new Dictionary<(Mesh?, Material?), (Renderer Pattern, List<Matrix> All)>();
        foreach (var item in layout.ItemsList)
        {
            // An item of another type, with an unknown id or without a template is passed over,
            // and the rest are still shown.
            if (AddressOf(item.GenItem, references) is not { Length: > 0 } address || root.Stage.Assets.Load<SceneObject>(address) is not { } template)
                continue;

            var place = Matrix.Place(item.Postion, item.Rotation, item.Scale);
            foreach (var renderer in template.Down<Renderer>(inactive: true).Where(static renderer => renderer.Enabled && MeshOf(renderer) is not null))
            {
                var key = (MeshOf(renderer), renderer.Material);
                // The first renderer met with a key becomes the pattern, from which the mesh and
                // materials are taken later; the others add just their places.
                if (!places.TryGetValue(key, out var equal))
                    places.Add(key, equal = (renderer, []));
                // The renderer's place within the template is joined with the item's, so that
                // parts standing off from the template's root keep their offset.
                equal.All.Add(place * renderer.Transform.World);
            }
        }

        foreach (var (pattern, all) in places.Values)
        {
            new SceneObject(root.Stage, "models", root).Add<InstancedRenderer>(made =>
                (made.Mesh, made.Materials, made.Places) = (MeshOf(pattern), pattern.Materials, [.. all]));
        }
    }

    private static Mesh? MeshOf(Renderer renderer) => (renderer as MeshRenderer)?.Mesh ?? (renderer as SkinnedRenderer)?.Mesh;

    private static string? AddressOf(GenItem item, References references) => item.ItemType switch
    {
        ItemType.Decor => references.LocationDecorObjectViews.GetValueOrDefault(item.ItemId)?.Prefab,
        ItemType.Resource => references.ResourceObjects.GetValueOrDefault(item.ItemId)?.Prefabs.FirstOrDefault(),
        ItemType.Loot => references.LootObjects.GetValueOrDefault(item.ItemId)?.Prefabs.FirstOrDefault(),
        ItemType.Building => references.Buildings.GetValueOrDefault(item.ItemId)?.View.Prefab,
        ItemType.Avatar => AddressOf(item.ItemId, references),
        _ => null,
    };

    /// <summary>Of "some creature of a kind" the first.</summary>
    private static string? AddressOf(string avatarId, References references)
    {
        // The id is tried as an avatar first and then as a container; if neither is known the
        // result is null and Show leaves the item out.
        var avatar = references.Avatars.GetValueOrDefault(avatarId)
            ?? references.AvatarContainers.GetValueOrDefault(avatarId)?.ExpandedVariantAvatars.FirstOrDefault()?.Avatar;
        return avatar is null ? null : references.AvatarsView.GetValueOrDefault(avatar.AvatarViewId)?.Prefabs.FirstOrDefault();
    }
}
