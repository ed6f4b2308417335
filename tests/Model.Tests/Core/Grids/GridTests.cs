/*
 * Pins the arithmetic of the hexagonal and square grids: rounding, index layout, clipping at the
 * borders, area walks, object footprints and the distance field, plus the conversion between
 * angles and rotations. Expected cells are mostly written out by hand, while the distance field is
 * compared with a brute-force search. Cursors, queries and waves are started first and then
 * stepped or read, and some tests reuse one such object to show that a second run keeps nothing of
 * the first.
 */
using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Core;

public sealed class GridTests
{
    /// <summary>
    /// Halves go to the even number, so 0.5 gives 0 while 1.5 and 2.5 give 2. The three hexagon
    /// axes must sum to zero: at (0.4, 0.4) the third is -0.8 and rounds to -1, so q is corrected
    /// from 0 to 1.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0, 0, 0)]
    [InlineData(1.5f, 0, 2, 0)]
    [InlineData(2.5f, -2.5f, 2, -2)]
    [InlineData(0.4f, 0.4f, 1, 0)]
    [InlineData(0.3f, 0.6f, 0, 1)]
    [InlineData(0.1f, 0.45f, 0, 0)]
    public void AFractionalPositionRoundsToItsHexagon(float q, float r, int expectedQ, int expectedR) =>
        Assert.Equal((expectedQ, expectedR), AxialTransform.AxialRound(q, r));

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void EveryHexagonComesBackFromTheWorldAndFromItsBitmap(int axis)
    {
        var grid = new AxialTransformXZ(new Vector3(-7, 2, 11), 2.5f, axis);
        PathTools.RasterizeAxialHexFill(0, 0, 60, (q, r) =>
        {
            Assert.Equal(new AxialCoord(q, r), grid.SpaceToAxial(grid.AxialToSpace(q, r)));
            var (x, y) = AxialTransform.AxialToDataLayout(axis, q, r);
            Assert.Equal((q, r), AxialTransform.DataLayoutToAxial(axis, x, y));
        });
        // The round trip would also pass if halves were rounded the other way, so negative odd
        // values are pinned. On axis 0, r = -1 halves down to -1 and moves q from -3 to -4; on
        // axis 1, q = -3 halves to -2 and moves r from -1 to -3.
        Assert.Equal(axis == 0 ? (-4, -1) : (-3, -3), AxialTransform.AxialToDataLayout(axis, -3, -1));
    }

    [Fact]
    public void AtTheEdgeOfAGridOnlyTheCellsInsideAreFound()
    {
        // Four cells of size 2 a side put (5, 5) in cell (2, 2), index 2 * 4 + 2 = 10. From the
        // corner cell, five of the nine neighbours fall outside and must be left out.
        var cursor = new CircleFillGridCursor(SpaceTransform.CreateQuadPositive(2, 4));

        cursor.Calculate(new(5, 0, 5), 1);
        Assert.Equal([9, 10, 11, 13, 5, 14, 6, 15, 7], cursor.TableIndices);
        cursor.Calculate(new(1, 0, 1), 1);
        Assert.Equal([0, 1, 4, 5], cursor.TableIndices);
    }

    [Fact]
    public void AWaveReachesOneStepBeyondItsLimit()
    {
        // A limit of 10 reaches ring 11, which makes 1 + 3 * 11 * 12 = 397 cells. The small flood
        // comes second, so that cells left over from the large one would show.
        var wave = new AxialMooreWaveSessionHashTable();
        Assert.Equal(397, Flood(10).Count);
        Assert.Equal([new(0, 0), new(1, 0), new(1, -1), new(0, -1), new(-1, 0), new(-1, 1), new(0, 1)], Flood(0));

        List<AxialCoord> Flood(int limit)
        {
            List<AxialCoord> cells = [];
            for (wave.Start(default, limit); wave.Iterate();)
                cells.Add(wave.CurrentCrd);
            wave.Finish();
            return cells;
        }
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 9)]
    [InlineData(2, 21)]
    [InlineData(5, 97)]
    public void ADiscVisitsEachOfItsCellsOnce(int radius, int count)
    {
        // Add returns false for a cell seen before, so a repeat fails at once and the count then
        // checks the shape: radius 2 is a 5 by 5 square without its corners, 21 cells.
        HashSet<(int, int)> cells = [];
        PathTools.RasterizeCircleFill(3, -4, radius, (x, y) => Assert.True(cells.Add((x, y))));
        Assert.Equal(count, cells.Count);
    }

    [Theory]
    [InlineData(0, 0, 1.5f, new[] { 33, 34, 35, 36, 43, 44, 45, 46, 53, 54, 55, 56, 63, 64, 65, 66 })]
    [InlineData(-5, -5, 1.5f, new[] { 0, 1, 10, 11 })]
    [InlineData(5.5f, 0.5f, 0.9f, new[] { 49, 59, 69 })]
    [InlineData(30, 0, 2, new int[0])]
    public void AQueryVisitsTheCellsOfItsSquareThatLieInTheGrid(float x, float z, float radius, int[] expected)
    {
        // The grid spans -5 to 5 and an index is row * 10 + column. Radius 1.5 around zero covers
        // columns and rows 3 to 6, corners included, though these lie outside the circle.
        var query = new QueryGridIterator();
        query.SetSpaceTransform(SpaceTransform.CreateQuadZeroCentered(1, 10));
        List<int> cells = [];
        for (query.Query(new Vector3(x, 0, z), radius); query.Next();)
            cells.Add(query.TableIndex);
        Assert.Equal(expected, cells);
    }

    [Fact]
    public void ABoxSnapsToWholeCellsAndStaysPutOutsideTheGrid()
    {
        // A width of 2 centres on a line between cells (x = 0) and a height of 3 on the middle of
        // a cell (y = 0.5). Outside the grid the index still moves to -1, but the position keeps
        // its last valid value.
        var (grid, box) = (SpaceTransform.CreateQuadZeroCentered(1, 10), new SpaceTransform.BoxAlignedValue());
        grid.SetBoxAlignedValueSize(box, 2, 3);

        Assert.True(grid.UpdateBoxAlignedValue(box, 0.2f, 0.2f));
        Assert.Equal((4, 4, 0f, 0.5f), (box.indexx, box.indexy, box.x, box.y));
        Assert.False(grid.UpdateBoxAlignedValue(box, -4.8f, 0));
        Assert.Equal((-1, 0f), (box.indexx, box.x));
    }

    /// <summary>
    /// At x = 0 the point lies between cells 4 and 5, at x = 1 between 5 and 6; a position far
    /// outside is clamped to cell 0.
    /// </summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(1, 6)]
    [InlineData(-100, 0)]
    public void ALineBetweenTwoCellsBelongsToTheEvenOne(float x, int cell) =>
        Assert.Equal(cell, new SimpleGrid(1, 10, 10).World2Grid(new Vector3(x, 0, 0), isClamped: true).X);

    [Theory]
    [InlineData(1, true, 0, 0, 1)]
    [InlineData(2, true, 0, 0, 5)]
    [InlineData(3, false, 0, 0, 3)]
    [InlineData(3, false, 0, 45, 7)]
    [InlineData(3, false, 5, 0, 0)]
    public void AFootprintOccupiesTheCellsUnderIt(float length, bool isSphere, float height, float yaw, int cells)
    {
        // The item is centred on the middle cell. Raised to height 5 it no longer touches the
        // floor and occupies nothing.
        var grid = new ObjectSimpleGrid(new SimpleGrid(1, 9, 9));
        grid.PlaceItem(new Vector3(length, 1, 1), new Vector3(0, height, 0), Euler.Yaw(yaw), isSphere);
        Assert.Equal(cells, grid.FreeSpace.Cast<int>().Count(value => value == ObjectSimpleGrid.Occupied));
    }

    [Fact]
    public void TheDistanceFieldMeasuresToTheNearestObjectOrBorder()
    {
        var grid = new ObjectSimpleGrid(new SimpleGrid(1, 23, 17));
        (int X, int Y)[] objects = [(5, 4), (17, 12), (11, 0)];
        foreach (var cell in objects)
            grid.PlaceItem(Vector3.One, grid.Tr.Grid2World(cell), Quaternion.Identity, isSphere: true);

        grid.RecalcDistanceField();

        for (var x = 0; x < 23; x++)
            for (var y = 0; y < 17; y++)
            {
                // A path takes diagonal steps of length √2 and straight ones of 1: an offset of
                // (3, 2) costs 3 + 0.414 * 2, about 3.83. The border counts as the first cell
                // outside, hence x + 1.
                var toObject = objects.Select(cell => (Math.Abs(cell.X - x), Math.Abs(cell.Y - y)))
                    .Min(way => Math.Max(way.Item1, way.Item2) + (MathF.Sqrt(2) - 1) * Math.Min(way.Item1, way.Item2));
                Assert.Equal(Math.Min(toObject, new[] { x + 1, y + 1, 23 - x, 17 - y }.Min()), grid.DistanceField[x, y], 0.001f);
            }
    }

    /// <summary>
    /// Angles are compared as plain numbers, so 355.7 must not come back as -4.3. At x = 90 the
    /// other two turn about the same axis, and the case expects all of it in y.
    /// </summary>
    [Theory]
    [InlineData(0, 328, 0)]
    [InlineData(342, 127.7f, 355.7f)]
    [InlineData(90, 40, 0)]
    public void AnglesComeBackFromTheirRotation(float x, float y, float z) =>
        Assert.True(Vector3.Distance(new Vector3(x, y, z), Euler.ToAngles(Euler.ToRotation(new Vector3(x, y, z)))) < 0.1f);
}
