using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Draws the island, with the map's origin at its own.</summary>
public sealed class IslandPicture : Graphic
{
    private IslandShape? _island;
    private Area _region;

    /// <param name="region">Triangles outside of it are left out.</param>
    public void Show(IslandShape island, Area region)
    {
        (_island, _region) = (island, region);
        MarkMesh();
    }

    protected override void OnDisable() => FreeMesh();

    protected override void Build(UiMesh mesh)
    {
        var plain = Stage.Ui.PlainUv;
        foreach (var (a, b, c, color) in _island?.Triangles ?? [])
        {
            if (!_region.Contains(a))
                continue;
            mesh.Add(a, plain, color.Packed);
            mesh.Add(b, plain, color.Packed);
            mesh.Add(c, plain, color.Packed);
        }
    }
}
