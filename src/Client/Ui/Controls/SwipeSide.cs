/*
 * Names the four directions that a swipe can have.
 */
namespace Murvel.Client.Ui.Controls;

public enum SwipeSide
{
    Up,
    Down,
    Left,
    Right,
}
