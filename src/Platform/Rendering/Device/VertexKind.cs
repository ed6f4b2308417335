/*
 * Together with a shader's name, selects the program to fetch.
 */
namespace Murvel.Platform.Rendering.Device;

internal enum VertexKind
{
    Placed,
    Skinned,
    Screen,
    Interface,
}
