/*
 * Extends an item with the colour and range of its light; a new one starts out white with a range
 * of 1.
 */
using Murvel.Platform.Rendering;
using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A decor object that gives light.</summary>
[TypeKey<GenNodeComponentDescrView>("light_decor")]
public sealed class LightGenItemDescrView : GenItemDescrView
{
    [DescrKey("color", Always = true, IsDefaultKept = true)]
    public Color Color { get; set; } = Color.White;

    [DescrKey("range", Always = true, IsDefaultKept = true)]
    public float Range { get; set; } = 1;
}
