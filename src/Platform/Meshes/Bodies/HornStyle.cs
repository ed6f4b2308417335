/*
 * Lists the horn choices; None is the default value.
 */
namespace Murvel.Platform.Meshes;

public enum HornStyle
{
    None,
    Straight,
    Curled,
    Antlers,
    Tusks,
}
