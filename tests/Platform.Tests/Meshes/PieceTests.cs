/*
 * Breaks shapes into four numbered pieces, turns those into meshes and checks their order and that
 * no triangle is lost.
 */
using System.Numerics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Tests.Meshes;

public class PieceTests
{
    [Fact]
    public void AShapeComesApartFromTheTopDownAndFromTheOutsideInUntilNothingIsLeft()
    {
        // Makes a new shape for each use, so that no piece depends on an earlier call.
        Shape Make() => Shape.Box(1, 1, 1).Add(Shape.Box(1, 1, 1).Move(3, 0, 0), Shape.Box(1, 1, 1).Move(0, 1, 0), Shape.Box(1, 1, 1).Move(0, 0, -2));

        var pieces = Enumerable.Range(0, 4).Select(index => Make().Piece(index, 4).ToMesh()).ToList();

        Assert.Equal(Make().ToMesh().IndexCount, pieces.Sum(static piece => piece.IndexCount));
        // Centers are measured from the last piece, the box in the middle: the upper box goes
        // first, then the one 3 away, then the one 2 away.
        Assert.Equal(
            [new Vector3(0, 1, 0), new Vector3(3, 0, 0), new Vector3(0, 0, -2), Vector3.Zero],
            pieces.Select(piece => Vector3.Round(piece.Bounds.Center - Make().Piece(3, 4).ToMesh().Bounds.Center)));
    }

    [Fact]
    public void ABigSolidStaysWholeAndIsThereUntilTheEnd()
    {
        Shape Make() => Shape.Box(5, 5, 5).Add(Shape.Box(0.2f, 0.2f, 0.2f).Move(4, 0, 0));

        Assert.Equal(Shape.Box(5, 5, 5).ToMesh().IndexCount, Make().Piece(3, 4).ToMesh().IndexCount);
    }
}
