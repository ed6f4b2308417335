/*
 * Holds the strings and ids shared by C# code and shaders, in three kinds. Keywords are plain
 * strings that are switched on or off, shader names are strings that pick a whole shader, and
 * PropertyId fields are keys for values in property tables. The text must match the shader's
 * exactly: the C# compiler can't notice a mismatch. GetSplatSurfTypeId is the one lookup, from a
 * terrain layer's index to its id.
 */
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>The names by which the game and its shaders meet. Those of properties are turned into numbers once.</summary>
public static class ShaderProperties
{
    // Keywords.
    public const string REFLECTION_WATER_KEY = "REFLECTION_WATER";
    /// <summary>
    /// ResetGlobalShaderParams switches this and the water keyword off together.
    /// </summary>
    public const string REFLECTION_TERRAIN_KEY = "REFLECTION_TERRAIN";
    /// <summary>
    /// QualityManager.Setup switches it on from Medium to Ultra and off at Low.
    /// </summary>
    public const string BRK_USE_ENGINE_SHADOW_KEY = "_BRK_USE_ENGINE_SHADOW";
    /// <summary>
    /// These four bear the names of the quality levels, but QualityManager.Setup switches only the
    /// shadow keyword above.
    /// </summary>
    public const string LOW_KEY = "LOW";
    public const string MEDIUM_KEY = "MEDIUM";
    public const string HIGH_KEY = "HIGH";
    public const string ULTRA_KEY = "ULTRA";
    public const string BRK_DISSOLVE_KEY = "_BRK_DISSOLVE";
    /// <summary>
    /// A keyword like its neighbours, though its name lacks the _KEY ending; the same goes for
    /// BRK_FAKE_SHADOWS.
    /// </summary>
    public const string BRK_BLINKING = "_BRK_BLINKING";
    public const string BRK_FAKE_SHADOWS = "_BRK_FAKE_SHADOWS";
    public const string EMISSION_KEY = "_EMISSION";
    public const string NORMALMAP_KEY = "_NORMALMAP";
    /// <summary>
    /// The text has a prefix that the constant's name doesn't show, so search the shaders for the
    /// text, not the name.
    /// </summary>
    public const string OUTLINE_KEY = "_MUR_OUTLINE";

    // Shaders.
    public const string DraftShaderOpaque = "BRK/BuilderDraft";
    /// <summary>
    /// The slashes belong to the name. As a public constant, the text is copied into each assembly
    /// that uses it, so those need a rebuild after a change.
    /// </summary>
    public const string DraftShaderCutout = "BRK/BuilderDraftCutout";
    public const string UnlitVertexColor = "Kelvz/UnlitVertexColor";
    public const string MurOpaqueLitShader = "Mur/OpaqueLit";
    public const string MurTerrainLitShader = "Mur/Terrain/Terrain";
    /// <summary>
    /// The text speaks of a layer mix, not of a mine.
    /// </summary>
    public const string MurTerrainInMineShader = "Mur/Terrain/MurTerrain_LayerMix";
    public const string MurTerrainDecalLitShader = "Mur/Terrain/TerrainDecal";
    public const string MurWaterShader = "Mur/Water/Water";
    public const string MurWaterFlowShader = "Mur/Water/WaterFlow";
    public const string MurSwampWaterShader = "Mur/Water/SwampWater";
    /// <summary>
    /// Stands outside "Mur/Water/", so a test for that prefix finds the three water shaders above
    /// but not this one.
    /// </summary>
    public const string MurOceanWaterShader = "Mur/WaterOcean";
    public const string MurGrassShader = "Mur/Grass";
    /// <summary>
    /// Despite the constant's name, its text starts with "Kelvz/", as that of UnlitVertexColor
    /// does.
    /// </summary>
    public const string MurBlackTop = "Kelvz/CaveWallsBlack";

    // Materials.
    public static readonly PropertyId BaseMapId = "_BaseMap";
    /// <summary>
    /// Each string becomes a PropertyId when the class is initialised, so later uses needn't
    /// convert the name again.
    /// </summary>
    public static readonly PropertyId BumpMapId = "_BumpMap";
    public static readonly PropertyId AlphaRId = "_AlphaR";
    public static readonly PropertyId EmissionColorId = "_EmissionColor";
    public static readonly PropertyId EmissionMapId = "_EmissionMap";
    public static readonly PropertyId BaseColorId = "_BaseColor";
    public static readonly PropertyId CutoffId = "_Cutoff";
    public static readonly PropertyId StencilRefId = "_StencilRef";
    public static readonly PropertyId ShininessId = "_Shininess";
    /// <summary>
    /// Not the same property as _BaseColor: a value set under one id isn't found under the other.
    /// </summary>
    public static readonly PropertyId ColorId = "_Color";
    public static readonly PropertyId SourceId = "_Source";
    public static readonly PropertyId MaskId = "_Mask";
    public static readonly PropertyId BlendMaskId = "_BlendMask";
    public static readonly PropertyId FadeId = "_Fade";
    public static readonly PropertyId PosWSYId = "_PosWSY";
    public static readonly PropertyId WaterPositionId = "_WaterPosition";
    public static readonly PropertyId OffsetFId = "_OffsetF";
    public static readonly PropertyId OffsetUId = "_OffsetU";

    // Time.
    public static readonly PropertyId BrkTimeId = "_BrkTime";

    // Lighting.
    public static readonly PropertyId SpecularLightColorId = "_GlobalSpecularColor";
    public static readonly PropertyId SpecularLightMinId = "_MinGlobalSpecularIntensity";
    public static readonly PropertyId FogColorId = "_FogColor";
    /// <summary>
    /// Holds the text "_FogParam", so a search for "distances" in the shaders may miss it.
    /// </summary>
    public static readonly PropertyId FogDistancesId = "_FogParam";
    public static readonly PropertyId ShadeColorId = "_ShadeColor";
    public static readonly PropertyId WaterEmissionColorId = "_WaterEmissionColor";
    public static readonly PropertyId LightCoordsPlanarId = "_LightCoordsPlanar";
    public static readonly PropertyId PlayerLightColorId = "_Mur_PlayerLightColor";
    public static readonly PropertyId ChopDataId = "_ChopData";

    // Shadows.
    public static readonly PropertyId ShadowsColorId = "_ColorShadow";
    public static readonly PropertyId CloudShadowsTextureId = "_CloudShadowTex";
    /// <summary>
    /// Shares its stem with the texture's name but is an id of its own; renaming the texture
    /// property means changing both strings.
    /// </summary>
    public static readonly PropertyId CloudShadowsTextureStId = "_CloudShadowTex_ST";
    public static readonly PropertyId CloudShadowIntensityId = "_CloudShadowIntensity";
    public static readonly PropertyId ShadowMapId = "_MainLightShadowmapTexture";
    /// <summary>
    /// A separate property from _MainLightShadowmapTexture, so the two maps can be bound side by
    /// side.
    /// </summary>
    public static readonly PropertyId SoftShadowMapId = "_VsmShadowmap";
    public static readonly PropertyId ShadowOpacityId = "_ShadowOpacity";

    // Forest ambient shadows.
    public static readonly PropertyId ForestAmbientShadowTextureId = "_ForestAmbientShadowTexture";
    public static readonly PropertyId ForestAmbientShadowsIntensityId = "_ForestAmbientShadowsIntensity";
    /// <summary>
    /// This and the following fields lack the Id ending but are ids like the rest, not values.
    /// </summary>
    public static readonly PropertyId ForestAmbientShadowsTiling = "_ForestAmbientShadowsTiling";
    public static readonly PropertyId ForestAmbientShadowsOffset = "_ForestAmbientShadowsOffset";
    public static readonly PropertyId ForestAmbientShadowsDistortionTexture = "_ForestAmbientShadowsDistortionTexture";
    public static readonly PropertyId ForestAmbientShadowsDistortionStrength = "_ForestAmbientShadowsDistortionStrength";
    public static readonly PropertyId ForestAmbientShadowsDistortionSpeed = "_ForestAmbientShadowsDistortionSpeed";
    public static readonly PropertyId ForestAmbientShadowsDistortionTiling = "_ForestAmbientShadowsDistortionTiling";

    // Dissolve.
    public static readonly PropertyId DissolvePropertyId = "_Dissolve";
    public static readonly PropertyId NoiseDissolveMaskTextureId = "_NoiseDissolveMask";

    // Wind and grass.
    public static readonly PropertyId WindMatrixId = "_WindMatrix";
    /// <summary>
    /// Easily confused: this is "_Wind", while "_WindSettings" belongs to BrkWindSettingsId and
    /// "_GlobalWindSettings" to GlobalWindSettingsId.
    /// </summary>
    public static readonly PropertyId WindSettingsId = "_Wind";
    public static readonly PropertyId TimeFrequencyId = "_TimeFrequency";
    public static readonly PropertyId WaveSizeId = "_WaveSize";
    public static readonly PropertyId WindJitterScaleId = "_WindJitterScale";
    public static readonly PropertyId GrassWindId = "_GrassWind";
    public static readonly PropertyId WaveAndDistanceId = "_WaveAndDistance";
    public static readonly PropertyId WavingTintId = "_WavingTint";
    /// <summary>
    /// ResetGlobalShaderParams sets it to (-1, 0, 0, 0) for no wind.
    /// </summary>
    public static readonly PropertyId GlobalWindSettingsId = "_GlobalWindSettings";
    public static readonly PropertyId GlobalWindDirMapId = "_Mur_GrassWindDir";
    public static readonly PropertyId BendingTargetPositions = "_BendingTargetPositionArr";
    /// <summary>
    /// The id of the shader's count, not the count itself; QualityManager.BendingTargetCount is a
    /// number from 1 to 8.
    /// </summary>
    public static readonly PropertyId BendingTargetCount = "_BendingTargetCount";
    /// <summary>
    /// Written in capitals like a keyword, yet it is a property: it takes a value through a table
    /// instead of being switched with SetKeyword.
    /// </summary>
    public static readonly PropertyId BrkWindId = "_BRK_WIND";
    public static readonly PropertyId BrkBendingByPlayerId = "_BRK_BENDING_BY_PLAYER";
    public static readonly PropertyId BrkWindSettingsId = "_WindSettings";
    public static readonly PropertyId BrkShadowWindSettingsId = "_ShadowWindSettings";

    // Terrain.
    public static readonly PropertyId HeightMapId = "_HeightMap";
    public static readonly PropertyId HeightMapStId = "_HeightMap_ST";
    /// <summary>
    /// The reset writes (0, 0, -1, -1) here, so negative sizes in the last two places are a state
    /// that the shaders may meet.
    /// </summary>
    public static readonly PropertyId HeightMapDataId = "_HeightMapData";
    public static readonly PropertyId MaxHeightId = "_MaxHeight";
    public static readonly PropertyId TerrainScrollId = "_TerrainScroll";
    public static readonly PropertyId TerrainWorldToUvMatrix = "_TerrainWorldToUvMatrix";
    public static readonly PropertyId Splat0Id = "_Splat0";
    /// <summary>
    /// The C# name says SurfType, the shader's says StepFxType. GetSplatSurfTypeId returns this id
    /// for layer 0.
    /// </summary>
    public static readonly PropertyId Splat0SurfTypeId = "_Splat0StepFxType";
    public static readonly PropertyId Splat1Id = "_Splat1";
    public static readonly PropertyId Splat1SurfTypeId = "_Splat1StepFxType";
    public static readonly PropertyId Splat2Id = "_Splat2";
    public static readonly PropertyId Splat2SurfTypeId = "_Splat2StepFxType";
    public static readonly PropertyId LayerWetId = "_LayerWet";
    public static readonly PropertyId LayerMixId = "_LayerMix";

    // Location border.
    public static readonly PropertyId BorderRectId = "_BorderRect";
    /// <summary>
    /// The reset gives this and _BorderRect the same vector, (0, 0, 9999, 9999).
    /// </summary>
    public static readonly PropertyId LeaveBorders = "_MurLeaveBorders";
    public static readonly PropertyId LeaveBorderFalloffSize = "_MurLeaveBorderFalloffSize";
    public static readonly PropertyId LeaveBorderSaturation = "_MurLeaveBorderSaturation";
    public static readonly PropertyId LeaveBorderBrightness = "_MurLeaveBorderBrightness";
    public static readonly PropertyId LeaveBorderFogIntensity = "_MurLeaveBorderFogIntensity";
    public static readonly PropertyId LeaveBorderOverrideColor = "_MurLeaveBorderOverrideColor";
    public static readonly PropertyId LeaveBorderColor = "_MurLeaveBorderColor";

    // World-map fog.
    public static readonly PropertyId FogDistortedTextureId = "_GlobalMapMask";
    public static readonly PropertyId FogMatrixId = "_GlobalMapFogMatrix";
    public static readonly PropertyId ZoomValueId = "_ZoomValue";

    // Reflection.
    public static readonly PropertyId ReflectionTexId = "_ReflectionTex";
    public static readonly PropertyId FallbackReflectionId = "_FallbackReflection";
    public static readonly PropertyId PureReflectionColorId = "_PureReflectionColor";

    // Foliage.
    public static readonly PropertyId LeavesSeeThroughRadiusNearPlayer = "_LeavesSeeThroughRadiusNearPlayer";
    /// <summary>
    /// Like the radius near the player, it is written by LeavesSeeThroughController in each late
    /// update, and set to zero when that is disabled and by the reset.
    /// </summary>
    public static readonly PropertyId LeavesSeeThroughRadiusNearCamera = "_LeavesSeeThroughRadiusNearCamera";

    // Outline.
    public static readonly PropertyId OutlineColorId = "_OutlineColor";
    public static readonly PropertyId OutlineThicknessId = "_OutlineThickness";
    /// <summary>
    /// Has the Mur prefix, which the colour and the thickness lack.
    /// </summary>
    public static readonly PropertyId OutlineMaskId = "_MurOutlineMask";

    /// <summary>
    /// Built once and then shared by all readers. The names contain spaces, which count when they
    /// are compared.
    /// </summary>
    public static IReadOnlyList<string> ShaderCharacterNamesBrkLitDissolve { get; } =
        ["BRK/Lit/Diffuse Lit", "BRK/Lit/Emission Lit", "BRK/Lit/Specular Lit"];

    /// <summary>The colours of a building that is being placed. This one is 0.1995, 0.6509, 0.243 in linear light, and so on.</summary>
    public static Color DraftAvailableColor => new(0.484f, 0.827f, 0.53f);

    /// <summary>
    /// In linear light about 0.493, 0.075, 0.062. Like the other two draft colours, it is made anew
    /// at each read.
    /// </summary>
    public static Color DraftUnavailableColor => new(0.731f, 0.304f, 0.276f);

    /// <summary>
    /// Equal parts give a plain grey, about 0.449 in linear light.
    /// </summary>
    public static Color DraftDisabledColor => new(0.701f, 0.701f, 0.701f);

    /// <summary>
    /// Accepts 0 to 2. Any other index throws, so a wrong layer can't silently yield another
    /// layer's id; a further layer needs a field and a case here.
    /// </summary>
    public static PropertyId GetSplatSurfTypeId(int splatIdx) => splatIdx switch
    {
        0 => Splat0SurfTypeId,
        1 => Splat1SurfTypeId,
        2 => Splat2SurfTypeId,
        _ => throw new ArgumentOutOfRangeException(nameof(splatIdx)),
    };
}
