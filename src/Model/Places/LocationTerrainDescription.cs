/*
 * Reads the terrain settings of a location from its node once, at construction, and keeps them as
 * read-only values. The enums at the end name the integers that the node stores for the kind of
 * terrain and for the making of its height and mix maps, so the order of their members is part of
 * the data format.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>How the scene shapes and shades a location's terrain; read from the location's own node.</summary>
public sealed class LocationTerrainDescription(RawNode node)
{
    /// <summary>
    /// A plain cast: 3 in the node becomes Bioms, and a number with no member is kept as it is,
    /// without an exception.
    /// </summary>
    public TerrainType TerrainType { get; } = (TerrainType)node.GetInt("terrain_type");

    public bool GenerateNativeTerrain { get; } = node.GetBool("native_terrain");

    public Vector3 TerrainScrollSpeed { get; } = node.GetVector3("TerrainScrollSpeed");

    public TerrainHeightMapGeneration TerrainHeightMapGeneration { get; } =
        (TerrainHeightMapGeneration)node.GetInt("terrain_height_map_generation");

    public TerrainHeightMapShaderStack TerrainHeightMapShaderStack { get; } =
        (TerrainHeightMapShaderStack)node.GetInt("terrain_height_map_shader_stack");

    public float TerrainHeightMapDistortion { get; } = node.GetFloat("terrain_height_map_distortion", 1);

    public float TerrainHeightMapBlurSize { get; } = node.GetFloat("terrain_height_map_blur_size", 0.002f);

    public float TerrainHeight { get; } = node.GetFloat("TerrainHeight", 10);

    public float TerrainHeightSamplingOffset { get; } = node.GetFloat("TerrainHeightSamplingOffset");

    public TerrainMixMapGeneration TerrainMixMapGeneration { get; } = (TerrainMixMapGeneration)node.GetInt("terrain_mix_map_generation");

    public float TerrainMixMapDistortion { get; } = node.GetFloat("terrain_mix_map_distortion", 1);

    public string CustomSplatMapPath { get; } = node.GetAddress("custom_splat_map_path");

    public string CustomHeightMapPath { get; } = node.GetAddress("custom_height_map_path");

    public bool AllowMeshCollider { get; } = node.GetBool("terrain_allow_mesh_collider");

    public IReadOnlyList<string> BiomTerrainMaterialIds { get; } = node.GetStringList("biom_terrain_materials");

    public IReadOnlyList<string> BiomGrassMaterialIds { get; } = node.GetStringList("biom_grass_materials");

    public bool TerrainHasSpecular { get; } = node.GetBool("terrain_has_specular");
}

/// <summary>
/// Stored by number, from None as 0 to BiomsTriplanar as 4. A member inserted in the middle would
/// shift the meaning of existing data, so a new one belongs at the end.
/// </summary>
public enum TerrainType { None, Regular, RegularTriplanar, Bioms, BiomsTriplanar }

public enum TerrainHeightMapGeneration { None, Noise, Draw, Custom }

public enum TerrainHeightMapShaderStack { Normal, ForMines }

/// <summary>
/// With no None here, the numbers are one lower than in TerrainHeightMapGeneration: 2 is Custom
/// here but Draw there.
/// </summary>
public enum TerrainMixMapGeneration { Noise, Draw, Custom }
