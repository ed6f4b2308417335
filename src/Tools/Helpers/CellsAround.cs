/*
 * While a battle is playing, outlines each grid cell that a circle of Radius cells around the
 * object covers, at the object's own height.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Shows the cells of the location's grid that its object reaches.</summary>
public sealed class CellsAround : SceneHelper
{
    /// <summary>Cells.</summary>
    public int Radius { get; set; } = 3;

    public override void DrawGizmos(DebugDrawerGl lines)
    {
        if (GameManager.Instance?.BattleController is not { IsPlaying: true } battle)
            return;

        var cells = battle.LocationGrid.SpaceTransform;
        var cursor = new CircleFillGridCursor(cells);
        cursor.Calculate(Transform.Position, Radius);
        foreach (var index in cursor.TableIndices)
        {
            // Table indices run row by row: with 10 cells across, index 23 is row 2, column 3.
            // DescribeIndexCenter takes the column first.
            var (row, column) = Math.DivRem(index, cells.GridSizeX);
            lines.DrawQuad(cells.DescribeIndexCenter(column, row).ToV3(Transform.Position.Y), cells.CellSize, PresetLine.Magenta);
        }
    }
}
