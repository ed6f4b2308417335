using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>How the minimap's background is painted where the scene's own looks would be hard to read from above.</summary>
[Authored]
public sealed class MiniMapBakeConfig
{
    public List<MiniMapBakeMaterialOverride> MaterialOverrides { get; set; } = [];

    /// <summary>Into which the picture fades beyond the playable ground; by default into nothing.</summary>
    public Color BgColor { get; set; } = Color.Clear;

    /// <summary>The first entry for a material counts.</summary>
    public bool FindMaterialOverride(Material? material, out Material? other)
    {
        var found = MaterialOverrides.Find(entry => entry.From == material);
        other = found?.To;
        return found?.From is not null;
    }

    public void CheckRefs(AssetValidationContext context)
    {
        for (var i = 0; i < MaterialOverrides.Count; i++)
            context.Assert(MaterialOverrides[i] is { From: not null, To: not null }, $"NRE in `{i}`: a material override needs two materials");
    }
}

[Authored]
public sealed class MiniMapBakeMaterialOverride
{
    public Material? From { get; set; }

    public Material? To { get; set; }
}
