using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <content>The way into the generator, and the checks of what it is given.</content>
public sealed partial class LocationDescription
{
    /// <summary>Runs the generator once. The same conditions always give the same result.</summary>
    /// <param name="forTools">Also keep statistics and debug drawings.</param>
    public LocationGenContext Generate(GenConditionValues conditions, References references, bool forTools = false)
    {
        var stopwatch = StructStopwatch.StartNew();
        var info = new LocationInfo(Id, Version, ChunksGrid, BuildingsGrid, ObjectsGrid, GenRootNode);
        var ctx = new LocationGenContext(info, conditions, forTools);
        try
        {
            GenRootNode?.Place(ctx, Vector3.One, Vector3.Zero, Quaternion.Identity, "root");
            if (Global)
                PlaceMapLocations(ctx, references);
        }
        catch (Exception error)
        {
            ctx.LogError("exception in generation:", error);
            throw;
        }

        ctx.Result.Water = ForcedWaterEnabled;
        ctx.Result.WaterVisual = !DisableWaterVisual;
        GameLog.Info(DescribeRun(conditions, stopwatch.ElapsedMilliseconds));
        return ctx;
    }

    public void Validate(ILocationValidationContext ctx)
    {
        ctx.TracePush(Id);
        if (ChunkRes is < 10 or > 50)
            ctx.LogError("ChunkRes < 10 || ChunkRes > 50");
        if (ChunksCountX < 3)
            ctx.LogError("ChunksCountX < 3");
        if (ChunksCountZ < 3)
            ctx.LogError("ChunksCountZ < 3");
        foreach (var _ in LocationWeather.WeatherIsInUse.Where(weather => weather.LightSettingsAsset == ""))
            ctx.LogError("bad Weather[?].SunLightData");
        if (ForcedWaterEnabled && !DisableWaterVisual && WaterMaterial == "")
            ctx.LogError("ForcedWaterEnabled but WaterMaterial is empty");
        GenRootNode?.Validate(ctx);
        ctx.TracePop();
    }

    /// <summary>Logs each building of a run that is to be aligned to a cell which the builder's grid doesn't have.</summary>
    public void ValidateBuildings(LocationGenContext ctx)
    {
        foreach (var item in ctx.Result.ItemsList)
        {
            if (item.GenItem is not BuildingGenItem { ItemType: ItemType.Building, SceneObjectId: "", AlignToGrid: true })
                continue;

            var (x, z) = BuildingsGrid.World2Grid(item.Postion, isClamped: false);
            if (!BuilderGridSpaceTransform.IsIndexInGrid(x, z))
                GameLog.Error($"Seed:[{ctx.Conditions.Seed}] place building landmark out of building grid. Position:[{item.Postion}]");
        }
    }

    private static void PlaceMapLocations(LocationGenContext ctx, References references)
    {
        foreach (var place in references.GlobalMapLocations.Values)
        {
            if (place is { Coords: not null, Levels: [var first, ..] })
                first.LastVersionLocation?.GenRootNode?.Place(
                    ctx, Vector3.One, place.Coords.WorldCenterPosition, Quaternion.Identity, place.Id);
        }
    }

    private string DescribeRun(GenConditionValues conditions, long milliseconds)
    {
        var requirements = string.Join(";", conditions.RequirementsForLog());
#if DEBUG
        var properties = string.Join(" ", conditions.ConstPropertiesForLog().Select(property => $"{property.Key}:{property.Value}"));
        return $"{nameof(LocationDescription)}.Generate():\nlocation: {Id}\nelapsed: {milliseconds} ms\nseed: {conditions.Seed}\n"
            + $"requirements: {requirements}\nconst_properties: {properties}";
#else
        return $"Location \"{Id}\" seed:{conditions.Seed} requirements: [{requirements}]";
#endif
    }
}
