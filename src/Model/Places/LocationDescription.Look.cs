/*
 * Holds what a location's description says about its appearance and sound. The values are filled
 * in a single pass by ReadLook, which the constructor calls as its last step, and nothing outside
 * the class can change them afterwards. Only the terrain's scroll speed is not stored here but
 * read through from TerrainDescription.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <content>Grass, water, sound and the minimap.</content>
public sealed partial class LocationDescription
{
    public const float DefaultMiniMapRadius = 10;
    public const float DefaultWaterPlaneY = -0.7f;

    /// <summary>The biome of a region by its hard level.</summary>
    public IReadOnlyList<int> BiomDistribution { get; private set; } = [];

    /// <summary>
    /// TerrainDescription is assigned in the constructor, so this can't be read in the steps before
    /// that assignment.
    /// </summary>
    public Vector3 TerrainScrollSpeed => TerrainDescription.TerrainScrollSpeed;

    /// <summary>The group of points along which the scene lays its roads.</summary>
    public string RoadPointSetGroup { get; private set; } = "";

    public float GrassDensity { get; private set; }

    public int GrassGridResolution { get; private set; }

    public Vector2 GrassScale { get; private set; }

    public float GrassTranslate { get; private set; }

    public IReadOnlyList<Vector4> GrasslessZones { get; private set; } = [];

    public Vector3 GrassWeightsByLayers { get; private set; }

    public float MinGrassWeight { get; private set; }

    public bool HasReflection { get; private set; }

    public bool HasWaterPressure { get; private set; }

    /// <summary>There is water, whatever the generator makes.</summary>
    public bool ForcedWaterEnabled { get; private set; }

    public bool DisableWaterVisual { get; private set; }

    public string WaterMaterial { get; private set; } = "";

    public float WaterPlaneY { get; private set; }

    public WaterType WaterType { get; private set; }

    /// <summary>The characters' breath can be seen.</summary>
    public bool Breath { get; private set; }

    public AudioView? MusicTheme { get; private set; }

    public float MiniMapRadius { get; private set; }

    /// <summary>A background for the minimap in place of the generated one.</summary>
    public string MinimapIconPath { get; private set; } = "";

    public bool NavMeshDevBuildFromEverything { get; private set; }

    /// <summary>
    /// Being an ordinary method, it can't assign get-only properties, which is why those it fills
    /// have private setters. The music theme is looked up at once instead of in CacheDependencies,
    /// so the audio views must be loaded before any location is constructed.
    /// </summary>
    private void ReadLook(RawNode node, References references)
    {
        BiomDistribution = node.GetIntList("biom_based_on_landmark_hard_level");
        RoadPointSetGroup = node.GetString("road_point_set_group");
        GrassDensity = node.GetFloat("grass_density");
        GrassGridResolution = node.GetInt("grass_grid_resolution");
        GrassScale = node.GetVector2("grass_scale");
        GrassTranslate = node.GetFloat("grass_translate");
        GrasslessZones = node.GetVector4List("grassless_zones");
        GrassWeightsByLayers = node.GetVector3("grass_weights_by_layers", 1);
        MinGrassWeight = node.GetFloat("min_grass_weight", 0.8f);
        HasReflection = node.GetBool("has_reflection");
        HasWaterPressure = node.GetBool("has_water_pressure");
        // The four keys from here to "WaterPlaneY" are in Pascal case, while the others are in
        // snake case. They name entries of the data, so evening out the spelling here alone would
        // lose the values.
        ForcedWaterEnabled = node.GetBool("ForcedWaterEnabled");
        DisableWaterVisual = node.GetBool("DisableWaterVisual");
        WaterMaterial = node.GetAddress("WaterMaterial");
        WaterPlaneY = node.GetFloat("WaterPlaneY", DefaultWaterPlaneY);
        // The data holds the enum's underlying number, so renumbering the members of WaterType
        // changes the water of existing locations.
        WaterType = (WaterType)node.GetInt("water_type");
        Breath = node.GetBool("breath");
        MusicTheme = references.AudioViews.GetByKeyIfContains(node.TryGetNode("music_theme"), "sound_id");
        MiniMapRadius = node.GetFloat("minimap_radius", DefaultMiniMapRadius);
        MinimapIconPath = node.GetAddress("minimap_icon_path");
        NavMeshDevBuildFromEverything = node.GetBool("nav_mesh_dev_build_from_everything");
    }
}
