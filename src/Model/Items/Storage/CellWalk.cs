/*
 * Walks the live lists by index, because a list's own enumerator throws once the list has changed.
 * The enumerator starts on a shared empty list, and MoveNext turns to the next part when the
 * current cells run out. A foreach on the struct itself uses the struct enumerator, while going
 * through the interfaces boxes it.
 */
using System.Collections;

namespace Murvel.Model.Items;

/// <summary>All cells of some parts, in order. A foreach over it allocates nothing, and survives parts that come or go.</summary>
public readonly struct CellWalk(List<IInventory> parts) : IEnumerable<IInventoryCell>
{
    public Enumerator GetEnumerator() => new(parts);

    IEnumerator<IInventoryCell> IEnumerable<IInventoryCell>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(List<IInventory> parts) : IEnumerator<IInventoryCell>
    {
        private static readonly List<IInventoryCell> _noCells = [];

        private List<IInventoryCell> _cells = _noCells;
        private int _nextPart;
        private int _index = -1;

        public readonly IInventoryCell Current => _cells[_index];

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            // This is a loop so that parts without cells are skipped; the index restarts at -1
            // because the condition raises it before each check.
            while (++_index >= _cells.Count)
            {
                if (_nextPart >= parts.Count)
                    return false;

                _cells = parts[_nextPart++].Cells;
                _index = -1;
            }

            return true;
        }

        public void Reset() => this = new Enumerator(parts);

        public readonly void Dispose()
        {
        }
    }
}
