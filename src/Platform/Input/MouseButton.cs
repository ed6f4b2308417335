/*
 * The values are cast to raylib's buttons and index arrays.
 */
namespace Murvel.Platform.Input;

public enum MouseButton
{
    Left,
    Right,
    Middle,
}
