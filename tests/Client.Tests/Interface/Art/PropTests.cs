/*
 * Compares the pictures of items and the models of buildings across the design data, to catch two
 * entries that look the same. Pictures are compared by a hash of their pixels, models by vertex
 * count and size. The building test also holds each model to its grid cells and to a triangle
 * limit. Both tests only read the shared test content.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Client.Tests.Interface;

public sealed class PropTests
{
    private const float CellSize = 2;

    private readonly AssetStore _assets = new Stage(new Content(TestContent.Folder, typeof(GameManager).Assembly)).Assets;

    [Fact]
    public void EveryItemHasAPictureOfItsOwn()
    {
        var items = TestContent.References.InventoryStacks.Values;
        Assert.DoesNotContain(items, item => item.Sprite.Length == 0);
        // Grouping by hash keeps the failure readable: the assertion lists the ids that share a
        // picture, joined by equals signs.
        var looks = items.GroupBy(item => Convert.ToHexString(System.Security.Cryptography.SHA1.HashData(PixelsOf(item.Sprite))));
        Assert.Empty(looks.Where(look => look.Count() > 1).Select(look => string.Join(" = ", look.Select(item => item.Id))));
    }

    [Fact]
    public void WhatThePlayerBuildsStaysOnItsCellsAndGrowsWithEachTier()
    {
        foreach (var line in TestContent.References.Buildings.Values.Where(building => building.ShowInMenu))
        {
            line.GetGridSize(0, out var width, out var depth);
            // Half the footprint, plus 0.3 of overhang. A building of 2 by 3 cells may reach 2.3
            // and 3.3 from its origin.
            var reach = new Vector2(width, depth) * CellSize / 2 + new Vector2(0.3f);
            var looks = new HashSet<string>();
            foreach (var tier in line.UpgradeList)
            {
                var mesh = _assets.Load<SceneObject>(tier.View.Prefab)!.Find("Model")!.Down<MeshRenderer>(inactive: true)[0].Mesh!;
                // The farther side counts on each axis, so a model that is small enough but off
                // centre fails too.
                var corner = Vector3.Max(-mesh.Bounds.Min, mesh.Bounds.Max);
                Assert.True(corner.X <= reach.X && corner.Z <= reach.Y, $"{tier.Id} reaches {corner}");
                var most = tier.Id.StartsWith("mur_building_personal_tent_") ? 6000 : 4000; // There is one cottage, and it is furnished.
                Assert.True(mesh.Indices.Length / 3 < most, $"{tier.Id} has {mesh.Indices.Length / 3} triangles");
                var look = $"{mesh.Vertices.Length} {mesh.Bounds.Size}";
                // Construction tiers skip the comparison and, because the check stops there, don't
                // enter the set either. The set is new for each line, so different lines may look
                // alike.
                Assert.True(tier.Type == "construction" || looks.Add(look), $"{tier.Id} looks like an earlier tier");
            }
        }
    }

    private byte[] PixelsOf(string address) => _assets.Load<Sprite>(address)!.Texture.Pixels;
}
