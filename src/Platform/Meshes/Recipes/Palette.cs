/*
 * Holds the shared colours that the mesh recipes paint with. They are parsed once, when the type
 * is initialised, and changing one recolours whatever reads it. Being readonly fields and not
 * constants, they can't serve as default arguments, so recipes take a nullable colour and fall
 * back to one of these with ??.
 */
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>The colours of the world: warm, a little dusty, and few.</summary>
public static class Palette
{
    public static readonly Color Bark = Color.Parse("#7d5638");
    public static readonly Color BirchBark = Color.Parse("#eae3d3");
    public static readonly Color Leaf = Color.Parse("#7ea63a");
    /// <summary>
    /// Also mixed into the shaded side of foliage by Trees.Foliage, so it tints crowns of other
    /// colours too.
    /// </summary>
    public static readonly Color DarkLeaf = Color.Parse("#4d8047");
    public static readonly Color Pine = Color.Parse("#3f7a55");
    public static readonly Color Grass = Color.Parse("#93b34a");
    public static readonly Color Moss = Color.Parse("#8aa04a");
    public static readonly Color Stone = Color.Parse("#9b9893");
    public static readonly Color DarkStone = Color.Parse("#6d6a6c");
    /// <summary>
    /// The fallback for tool handles, and the back of the shield.
    /// </summary>
    public static readonly Color Wood = Color.Parse("#bd8650");
    public static readonly Color DarkWood = Color.Parse("#85573a");
    public static readonly Color PaleWood = Color.Parse("#dcb27c");
    public static readonly Color Straw = Color.Parse("#dcb45c");
    public static readonly Color Iron = Color.Parse("#a9b3bb");
    public static readonly Color DarkIron = Color.Parse("#5f6670");
    public static readonly Color Gold = Color.Parse("#f0b93a");
    public static readonly Color Leather = Color.Parse("#8a5a3c");
    public static readonly Color Rope = Color.Parse("#cfae7c");
    public static readonly Color Plaster = Color.Parse("#ead9b8");
    public static readonly Color Ember = Color.Parse("#ff9a35");
}
