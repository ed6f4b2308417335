using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <content>Fences, hedges and the like, which are put up in rows: each carries on where the last one ends.</content>
public sealed partial class BuilderController
{
    /// <summary>The player has turned the pieces, so they don't turn by themselves.</summary>
    private bool _isTurnedByHand;

    /// <summary>A piece of one cell lies along x in its even turns, and along z in the odd ones.</summary>
    private bool IsRowPiece => Draft is { Model: null, BuildingDescriptionView: DecorationBuildingDescription } && !IsMove && DraftCells is { SizeX: 1, SizeZ: 1 };

    /// <summary>A piece beside another of its kind lies as the row does. At a corner it stays as it is.</summary>
    private void TurnAlongRow()
    {
        if (_isTurnedByHand || !IsRowPiece)
            return;
        var isAlongX = HasPieceAt(_selectCoords.Shift(1, 0)) || HasPieceAt(_selectCoords.Shift(-1, 0));
        var isAlongZ = HasPieceAt(_selectCoords.Shift(0, 1)) || HasPieceAt(_selectCoords.Shift(0, -1));
        if (isAlongX == isAlongZ || Draft!.RotationIndex % 2 == 0 == isAlongX)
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
