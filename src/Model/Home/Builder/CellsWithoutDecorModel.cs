using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <summary>Names the lowest and the highest cell of a rectangle whose decor has changed.</summary>
public delegate void CellsWithoutDecorMaskChangeHandler(BuilderGridPosition pos, BuilderGridPosition posMax);

/// <summary>
/// The cells from which grass and bushes were cleared. The player's own base keeps a bitmap; the clan base keeps what the server
/// sends: one word for each column, with a bit for each row.
/// </summary>
public sealed class CellsWithoutDecorModel
{
    private const int RowsPerWord = 64;

    private readonly BuildingSiteData _data;
    private readonly BuilderGridRect _grid;
    private readonly bool _isClanBase;

    public CellsWithoutDecorModel(BuildingSiteData data, int sizeX, int sizeY, bool isClanBase)
    {
        _data = data;
        _grid = new BuilderGridRect(default, sizeX, sizeY);
        _isClanBase = isClanBase;
        if (isClanBase || (data.Width, data.Height) == (sizeX, sizeY))
            return;

        (data.Width, data.Height) = (sizeX, sizeY);
        data.CellsWithoutDecorBitmap = new BitArrayData();
        data.CellsWithoutDecorBitmap.AllocateBits(sizeX * sizeY);
    }

    public event CellsWithoutDecorMaskChangeHandler? Changed;

    /// <summary>The server's revision of the clan base's words.</summary>
    public int Revision
    {
        get => _data.Revision;
        set => _data.Revision = value;
    }

    private BitArrayData Bitmap => _isClanBase ? throw new NotSupportedException() : _data.CellsWithoutDecorBitmap;

    public bool CheckBit(int x, int y)
    {
        var bitmap = Bitmap;
        return new BuilderGridPosition(x, y).IsInRect(_grid) && bitmap.TestBit(x + (y * _grid.SizeX));
    }

    public void SetBit(int x, int y, bool value)
    {
        var bitmap = Bitmap;
        if (new BuilderGridPosition(x, y).IsInRect(_grid))
            bitmap.SetBit(x + (y * _grid.SizeX), value);
    }

    /// <param name="anyCell">One cleared cell is enough; otherwise all have to be.</param>
    public bool IsRectClearedFromDecor(BuilderGridPosition pos, BuilderGridPosition posMax, bool anyCell)
    {
        if (_isClanBase && pos.X >= _data.CellsWithoutDecor.Count)
            return false;

        foreach (var cell in BuilderGridRect.Between(pos, posMax))
        {
            if (_isClanBase && !cell.IsInRect(_grid))
                continue;
            if ((_isClanBase ? CheckClanBit(cell) : CheckBit(cell.X, cell.Z)) == anyCell)
                return anyCell;
        }

        return !anyCell;
    }

    public void ApplyCellsWithoutDecor(BuilderGridPosition pos, BuilderGridPosition posMax)
    {
        foreach (var cell in BuilderGridRect.Between(pos, posMax))
        {
            if (!_isClanBase)
                SetBit(cell.X, cell.Z, true);
            else if (cell.IsInRect(_grid))
                SetWord(cell.X, Word(cell.X) | RowMask(cell.Z));
        }

        Changed?.Invoke(pos, posMax);
    }

    /// <param name="mask">Words by column, as the server sends them.</param>
    public void ApplyCellsWithoutDecorMask(IEnumerable<KeyValuePair<byte, long>> mask, int revision)
    {
        if (!_isClanBase)
            throw new NotSupportedException("clan only usages");

        foreach ((byte column, long word) in mask)
            SetWord(column, word);
        Changed?.Invoke(default, new BuilderGridPosition(_grid.SizeX, _grid.SizeZ));
        Revision = revision;
    }

    /// <summary>A row beyond the word has no bit, and keeps its decor.</summary>
    private static long RowMask(int row) => row < RowsPerWord ? 1L << row : 0;

    private bool CheckClanBit(BuilderGridPosition cell) => (Word(cell.X) & RowMask(cell.Z)) != 0;

    private long Word(int column) => column < _data.CellsWithoutDecor.Count ? _data.CellsWithoutDecor[column] : 0;

    private void SetWord(int column, long word)
    {
        while (_data.CellsWithoutDecor.Count <= column)
            _data.CellsWithoutDecor.Add(0);
        _data.CellsWithoutDecor[column] = word;
    }
}
