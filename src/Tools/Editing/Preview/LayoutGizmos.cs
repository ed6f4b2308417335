/*
 * Adds the lines and labels of a generated layout to the gizmos it is given, as far as the
 * settings ask for them. Draw does the grids, borders and zones itself, then passes on to
 * DrawRegions if the layout has a Voronoi, to DrawCave if it has both a cave graph and its cells,
 * and to DrawNotes for the generator's own points and lines. MarkCells and DrawGrid are the shared
 * helpers for cells and grids. Nothing is kept between calls, so the caller has to clear the
 * gizmos and call Draw again for the next frame.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>Lines over a layout: its grids and borders, its regions or its cave, and what the generator has noted on its way.</summary>
internal static class LayoutGizmos
{
    private const float PointRadius = 0.4f;

    private static readonly Color GridColor = new(1, 1, 1, 0.25f);
    private static readonly Color BorderColor = Color.Parse("#ff6a50");
    private static readonly Color RegionColor = Color.Parse("#ffe27a");
    private static readonly Color NoteColor = Color.Parse("#ff70ff");
    private static readonly Color FreeColor = Color.Parse("#8fd694a0");

    public static void Draw(Gizmos gizmos, GizmosSettings settings, LocationGenContext layout, LocationDescription location)
    {
        // Two heights that are set apart: lift for what was generated, grid for the grids and the
        // free cells.
        var (lift, grid) = (new Vector3(0, settings.GenResultGridY, 0), new Vector3(0, settings.GridY, 0));
        if (settings.ChunksGrid)
            DrawGrid(gizmos, layout.LocationInfo.ChunksGrid, grid);
        if (settings.ObjectsGrid)
            DrawGrid(gizmos, layout.LocationInfo.ObjectsGrid, grid);
        if (settings.ObjectsGridFreeSpace)
            MarkCells(gizmos, layout.ObjectGrid.FreeSpace, static cell => cell != ObjectSimpleGrid.Occupied, (x, y) => layout.ObjectGrid.Tr.Grid2World((x, y)) + grid, FreeColor);
        if (settings.BuildingsGrid)
            DrawGrid(gizmos, layout.LocationInfo.BuildingsGrid, grid);
        // "with" binds before the multiplication, so the extents are flattened first and then
        // doubled to the full size that WireBox takes.
        if (settings.LocationBorder)
            gizmos.WireBox(location.BorderBounds.Center with { Y = lift.Y }, Quaternion.Identity, 2 * location.BorderBounds.Extents with { Y = 0 }, BorderColor);
        if (settings.LocationLeaveBorder && location.LeaveBorder is { } exit)
        {
            var chunks = layout.LocationInfo.ChunksGrid;
            // The padding is taken off at both ends, hence the 2: a side of 100 with a padding of
            // 1 chunk of 10 leaves 80. The box needs no centre but lift, since the grid is centred
            // on the origin.
            gizmos.WireBox(lift, Quaternion.Identity, chunks.Size3 - new Vector3(2, 0, 2) * (exit.PaddingInChunks * chunks.CellSize), FreeColor);
        }

        foreach (var zone in settings.GrasslessZones ? location.GrasslessZones : [])
        {
            // X and Y are the lower corner, Z and W the size: (10, 20, 4, 6) is a box around x =
            // 12, z = 23.
            var (min, size) = (new Vector3(zone.X, lift.Y, zone.Y), new Vector3(zone.Z, 0, zone.W));
            gizmos.WireBox(min + size / 2, Quaternion.Identity, size, BorderColor);
        }

        if (layout.Voronoi is { } voronoi)
            DrawRegions(gizmos, settings, voronoi, lift);
        if (layout is { CaveGraph: { } graph, CaveCellAutomate: { } cells })
            DrawCave(gizmos, settings, graph, cells, lift);
        if (settings.DebugPointsAndLines)
            DrawNotes(gizmos, layout, lift);
    }

    private static void DrawRegions(Gizmos gizmos, GizmosSettings settings, Voronoi voronoi, Vector3 lift)
    {
        foreach (var edge in settings.VoronoiEdges ? voronoi.Edges : [])
            gizmos.Line(edge.p0.p.ToV3() + lift, edge.p1.p.ToV3() + lift, RegionColor);
        foreach (var road in voronoi.Roads.Where(road => settings.SpecialPaths && road.Type == RoadType.Link))
            gizmos.Line(road.Regions[0].roadCenter.ToV3() + lift, road.Regions[1].roadCenter.ToV3() + lift, NoteColor);

        // Sites, points and labels of regions have a height of their own, apart from that of the
        // edges and roads.
        var itemLift = new Vector3(0, settings.GenResultItemY, 0);
        foreach (var region in voronoi.Regions)
        {
            if (settings.RegionSites)
                gizmos.Circle(region.center.ToV3() + itemLift, PointRadius, RegionColor);
            if (settings.RegionPoints)
                gizmos.Circle(region.lmPosition.ToV3() + itemLift, PointRadius, NoteColor);
            if (settings.Voronoi)
                settings.DrawGizmosLabel(gizmos, region.center.ToV3() + itemLift, $"{region.Biom?.Node.Name} {region.hardLevel}", hasBackground: true, RegionColor);
        }
    }

    private static void DrawCave(Gizmos gizmos, GizmosSettings settings, CaveGraph graph, CaveCellAutomate cells, Vector3 lift)
    {
        foreach (var way in graph.EdgesEnumerable.Where(way => settings.CaveGraph && way.IsOpen))
            gizmos.Line(way.V1.WorldPos + lift, way.V2.WorldPos + lift, RegionColor);
        foreach (var chunk in graph.VerticesEnumerable.Where(chunk => settings.CaveGraphLabels && chunk.IsDug))
            settings.DrawGizmosLabel(gizmos, chunk.WorldPos + lift, $"{chunk.HardLevel} {chunk.VertexMarker}", hasBackground: true, RegionColor);

        // Compares by the order of the enum's values, so moving a member of CaveCell to the other
        // side of Open changes what is marked.
        if (settings.CaveCellAutomate)
            MarkCells(gizmos, cells.Cells, static cell => cell > CaveCell.Open, (x, y) => cells.GetWorldPos(isMC: false, x, y) + lift, BorderColor);
        // A tile is marked if it shares at least one bit with the mask: a mask of 6 takes 2, 4 and
        // 3, but not 1. A mask of 0 could match nothing, so the scan is spared.
        if (settings.TilesMap != 0)
            MarkCells(gizmos, cells.Tiles, bits => (bits & settings.TilesMap) != 0, (x, y) => cells.GetWorldPos(isMC: false, x, y) + lift, NoteColor);
        if (settings.TilesMapMC != 0)
            MarkCells(gizmos, cells.TilesMarchingCubes, bits => (bits & settings.TilesMapMC) != 0, (x, y) => cells.GetWorldPos(isMC: true, x, y) + lift, NoteColor);
    }

    /// <summary>A line through each row of cells that are taken: there can be tens of thousands of them.</summary>
    private static void MarkCells<T>(Gizmos gizmos, T[,] cells, Func<T, bool> takes, Func<int, int, Vector3> placeOf, Color color)
    {
        var half = (placeOf(1, 0) - placeOf(0, 0)) * 0.4f;
        for (var y = 0; y < cells.GetLength(1); y++)
        {
            for (var x = 0; x < cells.GetLength(0); x++)
            {
                var first = x;
                // Runs on to the first cell that isn't taken, or to the end of the row; the bound
                // must be tested before the cell is read. With 2, 3 and 4 taken, x stops at 5 and
                // one line goes from 2 to 4. The outer loop then goes on at 6, as 5 has been
                // tested already.
                while (x < cells.GetLength(0) && takes(cells[x, y]))
                    x++;
                if (x > first)
                    gizmos.Line(placeOf(first, y) - half, placeOf(x - 1, y) + half, color);
            }
        }
    }

    private static void DrawGrid(Gizmos gizmos, SimpleGrid grid, Vector3 lift)
    {
        var half = grid.Size3 / 2;
        // One line more than there are cells, to close the far side: 4 cells of 10 on a side of 40
        // give lines at -20, -10, 0, 10 and 20.
        for (var x = 0; x <= grid.SizeX; x++)
            gizmos.Line(new Vector3(x * grid.CellSize - half.X, 0, -half.Z) + lift, new Vector3(x * grid.CellSize - half.X, 0, half.Z) + lift, GridColor);
        for (var z = 0; z <= grid.SizeY; z++)
            gizmos.Line(new Vector3(-half.X, 0, z * grid.CellSize - half.Z) + lift, new Vector3(half.X, 0, z * grid.CellSize - half.Z) + lift, GridColor);
    }

    private static void DrawNotes(Gizmos gizmos, LocationGenContext layout, Vector3 lift)
    {
        foreach (var line in layout.LinesForDebugDrawing)
        {
            // Begins at 1 because a segment needs the point before it; a line of one point draws
            // nothing.
            for (var i = 1; i < line.Count; i++)
                gizmos.Line(line[i - 1].ToV3() + lift, line[i].ToV3() + lift, NoteColor);
        }

        foreach (var point in layout.PointsForDebugDrawing)
            gizmos.Circle(point.ToV3() + lift, PointRadius, NoteColor);
    }
}
