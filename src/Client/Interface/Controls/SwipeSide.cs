/*
 * Names the four directions that a swipe can resolve to.
 */
namespace Murvel.Client.Interface;

public enum SwipeSide
{
    Up,
    Down,
    Left,
    Right,
}
