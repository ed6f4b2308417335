namespace Murvel.Platform.Meshes.Bodies;

public enum HornStyle
{
    None,
    Straight,
    Curled,
    Antlers,
    Tusks,
}
