/*
 * Adds a GridLayout to what a box has, and hands it the cell size, column count, spacing, padding
 * and alignment set here; the background still comes from the base class.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

public sealed class GridElement : BoxElement
{
    public Vector2 Cell { get; set; } = new(100);

    public Space Gap { get; set; }

    public Edges Padding { get; set; }

    public int Columns { get; set; }

    public Alignment Align { get; set; }

    protected override void AddComponents(SceneObject target)
    {
        base.AddComponents(target);
        target.Add<GridLayout>(layout =>
        {
            (layout.Cell, layout.Columns) = (Cell, Columns);
            (layout.Spacing, layout.Padding, layout.Align) = (new Vector2(Gap), Padding, Align);
        });
    }
}
