using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;

namespace Murvel.Client.Home;

/// <content>Fences, hedges and the like, which are put up in rows: each carries on where the last one ends.</content>
public sealed partial class BuilderController
{
    /// <summary>The player has turned the pieces, so they don't turn by themselves.</summary>
    private bool _isTurnedByHand;

    /// <summary>The mouse button went down on the draft, or the row has begun.</summary>
    private bool _isDrawing;
    private bool _wasHeld;
    private BuilderGridPosition _rowStart;

    /// <summary>A piece of one cell lies along x in its even turns, and along z in the odd ones.</summary>
    private bool IsRowPiece => Draft is { Model: null, BuildingDescriptionView: DecorationBuildingDescription } && !IsMove && DraftCells is { SizeX: 1, SizeZ: 1 };

    /// <summary>While the button is held, the row is built up to the cell before the mouse; letting go builds that one too.</summary>
    /// <returns>The draft doesn't follow the mouse by itself.</returns>
    private bool DrawRow(BuilderGridPosition cell)
    {
        var isHeld = Stage.Input.Held(MouseButton.Left);
        if (isHeld && !_wasHeld)
            (_isDrawing, _rowStart) = (IsRowPiece && cell.IsInRect(DraftCells), cell);
        _wasHeld = isHeld;
        if (!_isDrawing)
            return isHeld;

        if (isHeld)
        {
            DrawTo(cell);
            return true;
        }

        _isDrawing = false;
        if (_selectCoords == _rowStart)
            return false;
        if (CanFinishBuilding())
            Ui.BuildButtons.Confirm();
        return true;
    }

    private void DrawTo(BuilderGridPosition cell)
    {
        // A row is straight: its second piece says which way it goes.
        var isAlongX = _selectCoords == _rowStart
            ? Math.Abs(cell.X - _rowStart.X) >= Math.Abs(cell.Z - _rowStart.Z)
            : _selectCoords.Z == _rowStart.Z;
        var step = isAlongX ? Math.Sign(cell.X - _selectCoords.X) : Math.Sign(cell.Z - _selectCoords.Z);
        while (step != 0 && IsRowPiece && (isAlongX ? cell.X != _selectCoords.X : cell.Z != _selectCoords.Z))
        {
            var next = isAlongX ? _selectCoords.Shift(step, 0) : _selectCoords.Shift(0, step);
            if (!_isTurnedByHand)
                Turn(isAlongX);
            if (CanFinishBuilding())
                Ui.BuildButtons.Confirm();
            else if (CheckDraft() == CheckBuilding.Place && !HasPieceAt(_selectCoords))
                Ui.BuilderUi.ExplainGap(DescribeObstacle());
            if (!IsRowPiece)
                return;
            _isParked = false;
            MoveDraft(next, follow: false);
        }
    }

    /// <summary>A piece beside another of its kind lies as the row does. At a corner it stays as it is.</summary>
    private void TurnAlongRow()
    {
        if (_isTurnedByHand || !IsRowPiece)
            return;
        var isAlongX = HasPieceAt(_selectCoords.Shift(1, 0)) || HasPieceAt(_selectCoords.Shift(-1, 0));
        var isAlongZ = HasPieceAt(_selectCoords.Shift(0, 1)) || HasPieceAt(_selectCoords.Shift(0, -1));
        if (isAlongX != isAlongZ)
            Turn(isAlongX);
    }

    private void Turn(bool isAlongX)
    {
        if (Draft!.RotationIndex % 2 == 0 == isAlongX)
            return;
        Draft.RotationIndex = isAlongX ? 0 : 1;
        Draft.ApplyRotation(instant: true);
    }

    /// <summary>The next piece waits at the open end of the last one, if there is room.</summary>
    private void ExtendRow(BuilderGridPosition last)
    {
        if (!IsRowPiece)
            return;
        var (x, z) = Draft!.RotationIndex % 2 == 0 ? (1, 0) : (0, 1);
        if (HasPieceAt(last.Shift(x, z)))
            (x, z) = (-x, -z);
        foreach (var next in (ReadOnlySpan<BuilderGridPosition>)[last.Shift(x, z), last.Shift(-x, -z)])
        {
            if (!CanFinishBuilding(next))
                continue;
            MoveDraft(next, follow: false);
            return;
        }
    }

    private bool HasPieceAt(BuilderGridPosition cell) =>
        GetBuildingControllerAt(cell)?.BuildingDescriptionView.RootId == Draft!.BuildingDescriptionView.RootId;
}
