/*
 * Computes the border rectangle of a location, hands it to the shaders and builds its four sides.
 * Create takes the playable size less the padding, then calls BuildSide for the yaws 0, 90, 180
 * and 270. Each side gets a route portal and a row of effects, as far as the description and the
 * location's settings provide them. RouteSegments lists the portals that were made.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>What lines a border through which the player leaves.</summary>
[Authored]
public sealed class LocationLeaveBorderSettings
{
    public SceneObject? BorderVfx { get; set; }

    /// <summary>Metres of border for each effect.</summary>
    public float BorderVfxSize { get; set; }
}

/// <summary>Fences a location with a rectangle whose four sides are a route out of it.</summary>
public sealed class LocationLeaveBorderController
{
    private const float Everywhere = 9999;

    /// <summary>Metres by which the portals reach above and below the terrain's heights.</summary>
    private const float HeightMargin = 5;

    private readonly List<LocationRouteDecorController> _routeSegments = [];

    public IReadOnlyList<LocationRouteDecorController> RouteSegments => _routeSegments;

    /// <summary>Null for a location without such a border.</summary>
    public static LocationLeaveBorderController? Create(NewLocationController location)
    {
        var (description, rendering) = (location.Description, location.Stage.Rendering);
        if (description.LeaveBorder is not { } border)
        {
            // The shader value is written here too, with half sizes of 9999 / 2 = 4999.5, so that
            // no nearer border applies.
            SetLeaveBordersInShader(rendering, Bounds.Around(Vector3.Zero, new Vector3(Everywhere)));
            return null;
        }
        var controller = new LocationLeaveBorderController();
        if (!border.BasedOnChunkGridLegacy)
        {
            // The caller gets a controller with no route segments here, not null.
            location.Stage.Log.Error("LeaveBorder: only legacy supported, other types require design.", location);
            return controller;
        }
        var bounds = CalcLocationLeaveBorderBounds(border.PaddingInChunks, description.TerrainDescription, location.LocationTerrain.Grid);
        SetLeaveBordersInShader(rendering, bounds);
        for (var yaw = 0; yaw < 360; yaw += 90)
            controller.BuildSide(location, border, bounds, Angles.FromEuler(0, yaw, 0));
        return controller;
    }

    /// <summary>
    /// The padding counts in chunks and comes off both ends: a playable width of 100 with padding 1
    /// and chunk scale 10 leaves 80. With offset 0 and terrain height 20, the centre is at 10 and
    /// the height is 30, so the box spans -5 to 25.
    /// </summary>
    public static Bounds CalcLocationLeaveBorderBounds(float padding, LocationTerrainDescription terrain, TerrainGrid grid) =>
        Bounds.Around(
        Vector3.UnitY * (terrain.TerrainHeightSamplingOffset + terrain.TerrainHeight / 2),
        (grid.PlayableSize - new Vector2(2 * padding * grid.ChunkScale)).ToV3(terrain.TerrainHeight + 2 * HeightMargin));

    private static void SetLeaveBordersInShader(RenderWorld rendering, Bounds bounds) =>
        rendering.Globals.Set(ShaderProperties.LeaveBorders,
            new Vector4(bounds.Center.X, bounds.Center.Z, bounds.Size.X / 2, bounds.Size.Z / 2));

    /// <param name="facing">Looks from the side into the location.</param>
    private void BuildSide(NewLocationController location, LocationLeaveBorderDescription border, Bounds bounds, Quaternion facing)
    {
        // Rounding strips the rotation's float residue, so that one axis of the size counts. At
        // yaw 0 a box of 80 by 60 in X and Z has this middle 30 below its centre in Z, and a side
        // length of 80.
        var middle = bounds.Center - Vector3.Round(Vector3.Transform(Vector3.UnitZ, facing)) * bounds.Size / 2;
        var along = Vector3.Round(Vector3.Transform(-Vector3.UnitX, facing));
        var length = (along * bounds.Size).Length();
        if (border.LeaveBorderSegmentView is { } view
            && location.CreateLocationDecorObject(view.Id, middle, facing) is LocationRouteDecorController { AcrossPortal: not null } segment)
        {
            segment.SetAcrossPortalSize(length, bounds.Size.Y);
            segment.SetupRoute(border.Route, setupHud: false);
            segment.IsNotUsedForPlayerTracking = true;
            _routeSegments.Add(segment);
        }
        if (location.LocationContainer.LocationLeaveBorderSettings is not { BorderVfx: { } effect, BorderVfxSize: > 0 and var size })
            return;
        // The half step centres each effect in its stretch: a length of 80 and a size of 20 give
        // four, at -30, -10, 10 and 30 from the middle. A side shorter than half the size gets
        // none.
        for (var i = 0; i < MathF.Round(length / size); i++)
        {
            var place = location.LocationTerrain.SampleTerrain3(middle + along * (size * (i + 0.5f) - length / 2));
            effect.Copy(location.LocationContainer.LocationTransform.Owner, place, Angles.FromEuler(0, 90, 0));
        }
    }
}
