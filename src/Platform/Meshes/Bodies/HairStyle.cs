/*
 * Picks which hair Heads models; None yields an empty shape.
 */
namespace Murvel.Platform.Meshes.Bodies;

public enum HairStyle
{
    None,
    Short,
    Long,
    Bun,
    Crest,
}
