/*
 * Translates world positions into grid cells and searches for places, keeping no state of its own.
 * The searches differ in strictness: GetFreeCellCoords walks a spiral and asks only whether a
 * building has its lowest cell there, while FindNearestFreeCoords and GetFreeCoords share
 * SearchBox and Fits and also ask the grid whether the place is taken. CheckBuildingIsBlocked and
 * CheckAvailable are independent, so a caller that needs both answers has to ask for both.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <summary>What the scene asks of the grid: whether the ground is open, and where a new building could go.</summary>
public sealed class BuilderGridBattleApi(LocationDescription locationDescription, BuilderGridModel grid)
{
    private const int QuarterTurn = 90;

    /// <summary>The place on the grid of a building that the location's design puts somewhere.</summary>
    public void GenerateAlignedGridCoords(
        BuildingDescription description, Vector3 position, Quaternion rotation, out BuilderGridPosition pos, out int rotationIndex)
    {
        rotationIndex = (int)(Euler.ToAngles(rotation).Y - (QuarterTurn / 2)) / QuarterTurn;
        description.GetGridSize(rotationIndex, out int sizeX, out int sizeZ);
        pos = locationDescription.GetBuilderGridPositionFromAlignedBox(position, sizeX, sizeZ);
    }

    /// <summary>Looks at the ground only, not at other buildings.</summary>
    public CheckBuilding CheckBuildingIsBlocked(BuildingDescription description, BuilderGridPosition coords, int rotationIndex)
    {
        var footprint = BuilderGridRect.Footprint(description, coords, rotationIndex);
        // Tested before the cells are looked up; a footprint that leaves the grid gets the same
        // answer as blocked ground.
        if (!grid.RectInsideGrid(footprint))
            return CheckBuilding.Place;

        foreach (var cell in footprint)
        {
            if (grid.CheckBuilderBlockedSlotsIsBlocked(cell))
                return CheckBuilding.Place;
        }

        return CheckBuilding.Ok;
    }

    /// <summary>A building counts as present only on its lowest cell.</summary>
    public bool GridContainsElement(BuilderGridPosition pos, LocationModel location) =>
        location.Buildings.TryGetBuildingByBuilderGrid(pos, out var building) && building.GetGridPosition(locationDescription) == pos;

    /// <param name="currentCellCoords">The cell from which a building is being moved.</param>
    public bool CheckAvailable(BuilderGridPosition cell, LocationModel location, bool checkFree, BuilderGridPosition? currentCellCoords) =>
        !checkFree || cell == currentCellCoords || !GridContainsElement(cell, location);

    /// <summary>
    /// Tests this one cell and doesn't search on; with checkFree off it returns the cell as it is.
    /// </summary>
    public BuilderGridPosition? GetDirectCellCoords(
        BuilderGridPosition startCellCoords, bool checkFree, LocationModel location, BuilderGridPosition? currentCellCoords) =>
        CheckAvailable(startCellCoords, location, checkFree, currentCellCoords) ? startCellCoords : null;

    public BuilderGridPosition? GetFreeCellCoords(BuilderGridPosition startCellCoords, LocationModel location)
    {
        var transform = locationDescription.BuilderGridSpaceTransform;
        // Doubled so that a start anywhere in the grid reaches its far side: for 10 cells, a side
        // of 20 lets SpiralCheck go 9 cells back and 10 forward.
        return SpiralCheck(startCellCoords.Clamp(transform), 2 * transform.GridSizeX, 2 * transform.GridSizeY, location);
    }

    /// <summary>Searches in rings around a point for a place that is free and fits, whether or not the player can pay.</summary>
    /// <param name="searchArea">Its sides in metres; it lies around the world's origin.</param>
    public bool FindNearestFreeCoords(
        Vector2 searchArea, BuildingDescription description, LocationModel location, Vector3 targetPosition, out BuilderGridPosition resultPos)
    {
        var box = SearchBox(searchArea.ToV3() / 2, description);
        var target = locationDescription.GetBuilderGridPosition(targetPosition);
        var start =
            new BuilderGridPosition(Math.Clamp(target.X, box.Position.X, box.Max.X), Math.Clamp(target.Z, box.Position.Z, box.Max.Z));
        resultPos = default;
        for (int radius = 0; radius < Math.Max(box.SizeX, box.SizeZ); radius++)
        {
            foreach (var cell in new BuilderGridRect(start, 1, 1).Grow(radius))
            {
                // Grow gives the whole square, whose inner cells were tried at smaller radii. At
                // radius 2 only the 16 cells of the outer ring pass.
                if (Math.Max(Math.Abs(cell.X - start.X), Math.Abs(cell.Z - start.Z)) != radius || !cell.IsInRect(box))
                    continue;
                // Set before the test, so after a failed search it holds the last cell tried and
                // means nothing without a true result.
                resultPos = cell;
                if (Fits(description, cell, location)
                    && grid.IsRectFree(BuilderGridModel.Layer.Placement, BuilderGridRect.Footprint(description, cell, 0)))
                    return true;
            }
        }

        return false;
    }

    /// <summary>Scans the first build area, from its highest cell down.</summary>
    public (bool Found, BuilderGridPosition Position) GetFreeCoords(BuildingDescription description, LocationModel location) =>
        grid.TryGetFirstBuilderAllowanceObject(out var area)
            ? DenseGridScan(SearchBox(area.Bounds.Extents, description), description, location)
            : default;

    /// <summary>
    /// Asks for rotation index 0 and takes Price as a yes, so a place that is found may still be
    /// unaffordable.
    /// </summary>
    private static bool Fits(BuildingDescription description, BuilderGridPosition cell, LocationModel location) =>
        location.Builder.CheckFinishBuilding(description, 0, cell) is CheckBuilding.Ok or CheckBuilding.Price;

    private (bool Found, BuilderGridPosition Position) DenseGridScan(
        BuilderGridRect box, BuildingDescription description, LocationModel location)
    {
        for (int z = box.Max.Z; z >= box.Position.Z; z--)
        {
            for (int x = box.Max.X; x >= box.Position.X; x--)
            {
                var cell = new BuilderGridPosition(x, z);
                if (Fits(description, cell, location) && grid.IsEmpty(cell))
                    return (true, cell);
            }
        }

        return default;
    }

    /// <summary>
    /// Spans the extents around the world's origin and widens each side by the unrotated size:
    /// corners at cells -10 and 10 with a 3 by 2 building give -13 to 13 in x and -12 to 12 in z.
    /// </summary>
    private BuilderGridRect SearchBox(Vector3 extents, BuildingDescription description)
    {
        description.GetGridSize(0, out int sizeX, out int sizeZ);
        return BuilderGridRect.Between(
            locationDescription.GetBuilderGridPosition(-extents).Shift(-sizeX, -sizeZ),
            locationDescription.GetBuilderGridPosition(extents).Shift(sizeX, sizeZ));
    }

    private BuilderGridPosition? SpiralCheck(BuilderGridPosition start, int width, int height, LocationModel location)
    {
        int side = Math.Max(width, height);
        (int dx, int dz) = (0, 0);
        (int stepX, int stepZ) = (-1, 0);
        // Visits the offsets (0, 0), (0, 1), (1, 1), (1, 0), (1, -1) and so on. Side times side
        // steps fill the square of the longer side; cells beyond the shorter one are passed over,
        // not tested.
        for (int i = 0; i < side * side; i++)
        {
            if (Math.Abs(dx) <= width / 2 && Math.Abs(dz) <= height / 2 && !GridContainsElement(start.Shift(dx, dz), location))
                return start.Shift(dx, dz);

            // The corners of the spiral, where the direction turns by 90 degrees. The test against
            // 1 - dx moves the walk out to the next ring: from (-1, 1) it goes on to (-1, 2) and
            // turns there.
            if (dx == dz || (dz < 0 && dz == -dx) || (dz > 0 && dz == 1 - dx))
                (stepX, stepZ) = (stepZ, -stepX);
            dx += stepX;
            dz += stepZ;
        }

        return null;
    }
}
