using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>Lines over a layout: its grids and border, its regions, and what the generator has noted on its way.</summary>
internal static class LayoutGizmos
{
    private const float PointRadius = 0.4f;

    private static readonly Color GridColor = new(1, 1, 1, 0.25f);
    private static readonly Color BorderColor = Color.Parse("#ff6a50");
    private static readonly Color RegionColor = Color.Parse("#ffe27a");
    private static readonly Color NoteColor = Color.Parse("#ff70ff");

    public static void Draw(Gizmos gizmos, GizmosSettings settings, LocationGenContext layout, LocationDescription location)
    {
        var lift = new Vector3(0, settings.GenResultGridY, 0);
        if (settings.ChunksGrid)
            DrawGrid(gizmos, layout.LocationInfo.ChunksGrid, lift);
        if (settings.ObjectsGrid)
            DrawGrid(gizmos, layout.LocationInfo.ObjectsGrid, lift);
        if (settings.BuildingsGrid)
            DrawGrid(gizmos, layout.LocationInfo.BuildingsGrid, lift);
        if (settings.LocationBorder)
            gizmos.WireBox(location.BorderBounds.Center with { Y = lift.Y }, Quaternion.Identity, 2 * location.BorderBounds.Extents with { Y = 0 }, BorderColor);
        foreach (var zone in settings.GrasslessZones ? location.GrasslessZones : [])
        {
            var (min, size) = (new Vector3(zone.X, lift.Y, zone.Y), new Vector3(zone.Z, 0, zone.W));
            gizmos.WireBox(min + size / 2, Quaternion.Identity, size, BorderColor);
        }

        if (settings.VoronoiEdges)
        {
            foreach (var edge in layout.Voronoi?.Edges ?? [])
                gizmos.Line(edge.p0.p.ToV3() + lift, edge.p1.p.ToV3() + lift, RegionColor);
        }

        if (settings.DebugPointsAndLines)
            DrawNotes(gizmos, layout, lift);
    }

    private static void DrawGrid(Gizmos gizmos, SimpleGrid grid, Vector3 lift)
    {
        var half = grid.Size3 / 2;
        for (var x = 0; x <= grid.SizeX; x++)
            gizmos.Line(new Vector3(x * grid.CellSize - half.X, 0, -half.Z) + lift, new Vector3(x * grid.CellSize - half.X, 0, half.Z) + lift, GridColor);
        for (var z = 0; z <= grid.SizeY; z++)
            gizmos.Line(new Vector3(-half.X, 0, z * grid.CellSize - half.Z) + lift, new Vector3(half.X, 0, z * grid.CellSize - half.Z) + lift, GridColor);
    }

    private static void DrawNotes(Gizmos gizmos, LocationGenContext layout, Vector3 lift)
    {
        foreach (var line in layout.LinesForDebugDrawing)
        {
            for (var i = 1; i < line.Count; i++)
                gizmos.Line(line[i - 1].ToV3() + lift, line[i].ToV3() + lift, NoteColor);
        }

        foreach (var point in layout.PointsForDebugDrawing)
            gizmos.Circle(point.ToV3() + lift, PointRadius, NoteColor);
    }
}
