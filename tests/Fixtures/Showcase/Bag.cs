/*
 * The cells report presses and drags, and the bag decides what they mean. Both ways of moving a
 * thing end in a swap of two cells' contents, so a full target loses nothing. A drop names both
 * cells at once, while presses need `_taken` to remember the first cell until the second is
 * chosen.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Fixtures.Showcase;

/// <summary>The player's things, in cells between which they can be moved.</summary>
public sealed class Bag : Component
{
    [Authored] private List<BagCell> _cells = [];
    [Authored] private Image _ghost;

    private BagCell? _taken;

    /// <summary>A cell with something in it was chosen.</summary>
    public event Action<Ware>? Looked;

    public IReadOnlyList<BagCell> Cells => _cells;

    /// <summary>Puts a thing into the first empty cell; false when all are full.</summary>
    public bool Add(Ware ware)
    {
        // The order of `_cells` decides which empty cell is the first.
        if (_cells.Find(static cell => cell.Ware is null) is not { } free)
            return false;
        free.Ware = ware;
        return true;
    }

    protected override void OnCreate()
    {
        _ghost.Owner.SetActive(false);
        foreach (var cell in _cells)
        {
            cell.Used += Use;
            cell.Dragged += Follow;
            cell.Released += _ => _ghost.Owner.SetActive(false);
            cell.Dropped += Swap;
        }
    }

    private void Use(BagCell cell)
    {
        if (cell.Ware is not null)
            Looked?.Invoke(cell.Ware);
        // This press puts the thing down. Pressing the lifted cell again swaps it with itself,
        // which merely ends the lifting.
        if (_taken is not null)
        {
            _taken.SetFaded(false);
            Swap(_taken, cell);
            _taken = null;
        }
        else if (cell.Ware is not null && Stage.Input.Touches.Count == 0)
        {
            // While touches are reported, a press only looks at the thing and lifts nothing.
            _taken = cell;
            cell.SetFaded(true);
        }
    }

    private void Follow(BagCell cell, PointerEvent pointer)
    {
        if (cell.Ware is null)
            return;
        _ghost.Sprite = Stage.Assets.Load<Sprite>(cell.Ware.Icon);
        _ghost.Owner.SetActive(true);
        _ghost.Transform.Position = new Vector3(pointer.Position, 0);
    }

    /// <summary>
    /// Both wares are read before either is written, and each setter redraws its own cell.
    /// </summary>
    private static void Swap(BagCell from, BagCell to) => (from.Ware, to.Ware) = (to.Ware, from.Ware);
}
