/*
 * Names the four directions of a move and turns them into unit vectors, with y pointing up.
 */
using System.Numerics;

namespace Murvel.Platform.Ui;

public enum MoveDirection
{
    Left,
    Up,
    Right,
    Down,
}

public static class MoveDirections
{
    /// <summary>
    /// Down is served by the default arm.
    /// </summary>
    public static Vector2 ToVector(this MoveDirection direction) => direction switch
    {
        MoveDirection.Left => -Vector2.UnitX,
        MoveDirection.Up => Vector2.UnitY,
        MoveDirection.Right => Vector2.UnitX,
        _ => -Vector2.UnitY,
    };
}
